/*
 * Carries a balloon through its life: Begin binds it to a player and leaves it at scale 0, the
 * derived class fills and sizes it, and Pop lets it grow. OnLateUpdate then keeps it above the
 * player, counts the time and shrinks it until Destroy. A derived class must stop when Begin
 * returns false, and must call Pop otherwise, since the time does not run before Open.
 */
namespace Velmo;

/// <summary>Pops up above somebody's head, stays for a while and shrinks.</summary>
public abstract class VirtualLiveLobbyBalloonBase<T> : VirtualLiveLobbyHUD where T : VirtualLiveLobbyBalloonBase<T>
{
    private const float AboveFeet = 1.3f, PopTime = 0.25f, ClosingTime = 0.125f;
    private const string Sound = "SE_COMMON_STAMP";

    [Part] protected readonly RectTransform balloonRect = null!;
    private float timer, viewTime;

    public enum Status
    {
        Opening = 0,
        Open = 1,
        Closing = 2,
    }

    public Action<T>? OnFinished { get; set; }

    public string UserId { get; private set; } = "";

    public Status CurrentStatus { get; private set; }

    protected override float HalfWidth => balloonRect.Size.X / 2;

    protected override float Height => balloonRect.Size.Y;

    private IVirtualLivePlayer? Player { get; set; }

    /// <summary>
    /// Hides the inherited method, so that OnFinished hears of the end first, while UserId can
    /// still be read.
    /// </summary>
    public new void Destroy()
    {
        OnFinished?.Invoke((T)this);
        SceneObject.Destroy();
    }

    /// <summary>A new one begins where the old one is.</summary>
    protected bool Begin(IVirtualLivePlayer player, VirtualLiveLobbyCamera camera, float seconds)
    {
        Setup(camera);
        (Player, timer, viewTime, CurrentStatus) = (player, 0, seconds, Status.Opening);
        if (player.RoomPlayer is not { } owner)
        {
            Destroy();
            return false;
        }

        UserId = owner.UserId;
        // A shrink still running from the old content would end in Destroy and take the new one
        // with it.
        Motion.KillAll(balloonRect);
        balloonRect.LocalScale = Vector3.Zero;
        UpdatePosition();
        return true;
    }

    protected void Pop()
    {
        balloonRect.ScaleTo(1, PopTime).With(Ease.OutBack).OnFinish(() => CurrentStatus = Status.Open);
        SoundManager.Instance.PlaySEOneShot(Sound);
    }

    protected override void OnLateUpdate()
    {
        // Somebody who has left takes the balloon along at once, without the shrinking.
        if (Player is null || !Player.Transform.SceneObject.IsAlive())
        {
            Destroy();
            return;
        }

        UpdatePosition();
        // The time is added only while Open, so popping up does not shorten the reading.
        if (CurrentStatus != Status.Open || (timer += Time.DeltaTime) < viewTime) return;
        CurrentStatus = Status.Closing;
        balloonRect.ScaleTo(0, ClosingTime).OnFinish(Destroy);
    }

    private void UpdatePosition() => Follow(Player!.Transform.Position + new Vector3(0, AboveFeet, 0));
}
