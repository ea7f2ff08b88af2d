namespace Velmo;

/// <summary>Two pictures side by side, for a device that lies in a viewer.</summary>
public sealed class VRLoader : ILoader
{
    private StereoView? view;

    public LoaderType Type => LoaderType.VR;

    public bool Initialize() => true;

    public bool Start()
    {
        view = Templates.Create<StereoView>(ScreenManager.Instance.RootCanvas.SceneObject);
        return true;
    }

    public bool Stop()
    {
        if (view.IsAlive()) view.SceneObject.Destroy();
        view = null;
        return true;
    }

    public bool Deinitialize() => true;
}
