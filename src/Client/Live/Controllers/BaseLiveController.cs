namespace Velmo;

/// <summary>What all lives share: song, settings and the clock that everything follows.</summary>
public abstract class BaseLiveController : BaseController
{
    public LiveBootDataBase BootData { get; protected set; } = null!;

    public LiveSettingData Settings { get; private protected set; } = null!;

    public abstract void Pause();
}
