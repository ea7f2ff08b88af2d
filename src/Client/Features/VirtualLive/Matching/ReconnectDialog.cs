namespace Velmo;

/// <summary>The line is lost, and the game looks for it. After a while one can give up.</summary>
public sealed class ReconnectDialog : Common1ButtonDialog
{
    private const float Patience = 3;

    [Part] private readonly SceneObject wayOut = null!;

    public async Task Setup(bool enableCancel)
    {
        wayOut.SetActive(false);
        if (!enableCancel) return;
        double end = Time.RealtimeSinceStartup + Patience;
        await Frames.Until(() => Time.RealtimeSinceStartup >= end || !this.IsAlive());
        if (this.IsAlive()) wayOut.SetActive(true);
    }
}
