namespace Velmo;

/// <summary>Stamps over people in the hall. There are twenty of them, and the next one takes the place of the oldest.</summary>
public sealed partial class VLResourceManager
{
    private const int StampPoolCount = 20;

    private readonly Queue<StampView> stamps = [];

    /// <summary>An unknown stamp is none.</summary>
    /// <param name="camera">Whom it looks at.</param>
    public void SpawnStamp(int stampId, Vector3 position, SceneObject camera)
    {
        if (MasterDataManager.Instance.GetMasterStamp(stampId) is not { } stamp || !stamps.TryDequeue(out StampView? view)) return;
        stamps.Enqueue(view);
        view.Transform.Position = position;
        view.Play(stamp, camera);
    }

    private void AddStamps()
    {
        for (int i = 0; i < StampPoolCount; i++)
        {
            StampView view = Templates.Create("HallStamp", root).GetComponent<StampView>()!;
            view.Setup();
            view.SceneObject.SetLayer(RenderLayers.Default);
            stamps.Enqueue(view);
        }
    }
}
