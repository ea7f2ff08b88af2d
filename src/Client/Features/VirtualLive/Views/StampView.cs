namespace Velmo;

/// <summary>A stamp in its balloon, which pops up for two seconds: on the screen, or over somebody in the hall.</summary>
public sealed class StampView : Component
{
    private const float PopTime = 0.1f, ViewTime = 2, ScalePerMetre = 0.1f;

    [Part] private readonly UITextureLoader stampImage = null!;
    [Part] private readonly SceneObject view = null!;

    public void Setup() => SceneObject.SetActive(false);

    /// <param name="camera">Whom it looks at, as large from far away as from near by; none on the screen.</param>
    public void Play(MasterStamp stamp, SceneObject? camera)
    {
        Motion.KillAll(view.Transform);
        SceneObject.SetActive(true);
        view.Transform.LocalScale = Vector3.Zero;
        float size = 1;
        if (camera is not null)
        {
            Vector3 way = Transform.Position - camera.Transform.Position;
            Transform.LookAt(Transform.Position + way);
            size = ScalePerMetre * way.Length();
        }

        stampImage.Load(AssetBundleNames.GetStampBundleName(stamp.assetbundleName), stamp.assetbundleName ?? "", _ =>
        {
            view.Transform.ScaleTo(size, PopTime);
            view.Transform.ScaleTo(0, PopTime).After(PopTime + ViewTime).OnFinish(() => SceneObject.SetActive(false));
        });
    }
}
