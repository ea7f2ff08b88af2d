namespace Velmo;

/// <summary>A page of a draw's banner. Its words appear when it has come to rest.</summary>
public sealed class ScreenGachaUniqueContainer : Component
{
    [Part] private readonly SceneObject body = null!;

    public void Initialize() => body.SetActive(false);

    public void Play()
    {
        body.SetActive(true);
        body.Transform.LocalScale = Vector3.One;
    }
}
