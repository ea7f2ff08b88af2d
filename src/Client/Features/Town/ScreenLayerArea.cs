namespace Velmo;

/// <summary>The area world behind the menus. For now it is a picture of the town.</summary>
public sealed class ScreenLayerArea : ScreenLayer
{
    public void Play() => SceneObject.SetActive(true);

    public void Stop() => SceneObject.SetActive(false);

    public void Pause() => Enabled = false;

    public void Resume() => Enabled = true;
}
