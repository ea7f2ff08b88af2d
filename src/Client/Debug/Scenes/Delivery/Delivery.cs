using System.Collections;

namespace Velmo;

/// <summary>All content that comes from the server, to the eye and the ear.</summary>
[Scene("All content that the server sends: faces, a song, its chart")]
public sealed class Delivery : Component
{
    public int Song { get; set; } = 1;

    public string Difficulty { get; set; } = "normal";

    /// <summary>Takes the download without a question, for pictures of what follows.</summary>
    public bool Agrees { get; set; }

    protected override void OnFirstFrame()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        WordingManager.Init();
        Templates.Create("GalleryGround", Templates.Create<ScreenManager>().GetLayerObject(DisplayLayerType.Layer_BG));
        StartRoutine(Run());
    }

    private IEnumerator Run()
    {
        yield return DemoContent.SignIn();
        yield return DemoContent.Fetch(asks: !Agrees);
        Templates.Create<DeliveryWall>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI)).Show(Song, Difficulty);
    }
}
