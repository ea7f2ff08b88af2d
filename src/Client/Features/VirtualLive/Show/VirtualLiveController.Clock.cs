namespace Velmo;

public sealed partial class VirtualLiveController
{
    private CancellationTokenSource transitionStateCancellationTokenSource = new();
    private IState? currentState;
    private double startTime, pausedAt, awayTime;

    /// <summary>Milliseconds of the evening. The programme begins when the doors have been open for a quarter of an hour.</summary>
    public long CurrentLiveElapsedTime => MultiplayController is { } room
        ? room.LiveElapsedTime + VirtualLiveConfig.OpeningTimeMs
        : (long)Math.Round(SoloTime * 1000);

    /// <summary>One part fades into the next.</summary>
    public bool IsTransitionState { get; private set; }

    /// <summary>Everything stands, and the evening is under way.</summary>
    public bool IsOn => currentState is not null;

    /// <summary>Seconds of an evening that one sees alone.</summary>
    private double SoloTime => Time.UnscaledNow + awayTime - startTime;

    private (int Index, long Time) Now
    {
        get
        {
            long elapsed = CurrentLiveElapsedTime;
            return (StateExt.CalculateCurrentStateIndex(states, elapsed, FadeOutTime), StateExt.CalculateCurrentStateTime(states, elapsed, FadeOutTime));
        }
    }

    /// <summary>For developers: how many seconds the programme has been on when the hall is seen.</summary>
    internal float StartAt { private get; set; } = -(SoloWaitMs / 1000f + FadeOutTime);

    /// <summary>Seconds from the first word until nobody is left.</summary>
    internal float Length => (StateExt.CalculateLiveTime(states, FadeOutTime) - VirtualLiveConfig.OpeningTimeMs) / 1000f;

    /// <summary>Seconds since the first word.</summary>
    internal float Elapsed => (CurrentLiveElapsedTime - VirtualLiveConfig.OpeningTimeMs) / 1000f;

    /// <summary>For developers: leaps ahead, as if one had been away meanwhile.</summary>
    /// <param name="at">Seconds of the programme.</param>
    internal void LeapTo(float at)
    {
        OnPause();
        ReturnAfter(at + VirtualLiveConfig.OpeningTimeMs / 1000.0 - SoloTime);
    }

    /// <summary>The next part takes place elsewhere: white light hides the way.</summary>
    /// <param name="currentIndex">The part that ends.</param>
    public void TryChangeVelmo(int currentIndex, float duration)
    {
        int? next = states.ElementAtOrDefault(currentIndex + 1)?.StageId;
        if (next is null || states[currentIndex].StageId is not { } stageId || stageId == next) return;
        VirtualLiveSounds.PlayOnce("SE_AREA_TRANSITION_VELMO", 0);
        FrontView.Fade(ColorUtility.WHITE_ALPHA_1, duration);
    }

    private void OnStartLive()
    {
        startTime = Time.UnscaledNow + awayTime - VirtualLiveConfig.OpeningTimeMs / 1000.0 - StartAt;
        BeginTransition();
    }

    private void CheckChange(int index)
    {
        if (currentState is not null && currentState.Index != index && !IsTransitionState) BeginTransition();
    }

    private void BeginTransition()
    {
        IsTransitionState = true;
        transitionStateCancellationTokenSource = new CancellationTokenSource();
        ChangeState(transitionStateCancellationTokenSource.Token).Forget();
    }

    /// <summary>Somebody who was away meanwhile does not see the rest of the fades, but where they lead.</summary>
    private async Task ChangeState(CancellationToken cut)
    {
        bool isArrival = currentState is null;
        if (currentState is { } last)
        {
            last.FadeOut(FadeOutTime);
            await Fade(FadeOutTime, 0, cut);
            if (!this.IsAlive() || currentState is null) return;
            Safely.Run(last.Uninit);
        }

        (int index, long time) = Now;
        currentState = states.ElementAtOrDefault(index);
        if (currentState is null)
        {
            Exit();
            return;
        }

        avatar.Refresh(time);
        Safely.Run(() => currentState.Init(time)); // A part that fails still ends, and the next one follows.
        currentState.FadeIn(FadeInTime);
        await Fade(FadeInTime, 1, cut);
        IsTransitionState = false;
        if (isArrival && !IsExit) ScreenLayerVirtualLiveFrontView.OfferHelp();
    }

    /// <summary>What the room cheers is seen with the parts of the evening.</summary>
    private async Task Fade(float seconds, float intensity, CancellationToken cut)
    {
        double start = Time.Now;
        await Frames.Until(() =>
        {
            float share = cut.IsCancellationRequested ? 1 : Math.Min((float)(Time.Now - start) / seconds, 1);
            MultiCheerInfoView.OrNone()?.SetIntensity(float.Lerp(1 - intensity, intensity, share));
            return share >= 1;
        });
    }
}
