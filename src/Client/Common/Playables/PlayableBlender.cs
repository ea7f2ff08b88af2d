/*
 * Cross-fades clips that share one mixer: the current clip rises to weight 1, up to seven earlier
 * ones sink to 0, and the layer's presence follows. A caller may get a place from PlaceFor and
 * then hands its index to StartBlend, while StartOffBlend fades everything out with no successor.
 * Both only record where the fades start; Update moves the weights frame by frame and then looks
 * for the clip's end. An index is either current or in the leaving list, not both, or two fades
 * would write the same weight.
 */
using System.Runtime.InteropServices;

namespace Kt;

/// <summary>One layer of a <see cref="PlayableAnimator"/>: fades the current clip in and all earlier ones out.</summary>
public sealed class PlayableBlender
{
    /// <summary>So many clips can be on their way out; then the oldest gives way.</summary>
    private const int MostLeaving = 7;

    private readonly List<Leaving> leaving = new(MostLeaving);
    /// <summary>
    /// Kept in a field, so that Update passes the same delegate in each frame instead of allocating
    /// one.
    /// </summary>
    private readonly Action checkEnd;
    private BlendStatus currentStatus = BlendStatus.Idle;
    private int currentIndex = -1;
    private int nextUseInputIndex;
    private float startWeight, startPresence, blendTime, blendTargetTime, blendFadeOutTime, blendFadeOutTargetTime;
    private float blendTimeScale = 1;
    private float speed = 1;
    private int animationLoopCount;
    private bool isUnscaled;

    /// <param name="places">For clips that share them.</param>
    public PlayableBlender(int places)
    {
        checkEnd = CheckEnd;
        for (int i = 0; i < places; i++) Mixer.Add(null);
    }

    /// <summary>
    /// Idle still watches for the end of the current clip. None is reached when an off-blend is
    /// done, and there neither fades nor ends are looked at.
    /// </summary>
    private enum BlendStatus
    {
        Idle = 0,
        Blending = 1,
        OffBlending = 2,
        None = 3,
    }

    public ClipLayer Mixer { get; } = new() { Presence = 0 };

    /// <summary>Empty when nothing plays.</summary>
    public string CurentAnimationName { get; private set; } = "";

    public string PrevAnimationName { get; private set; } = "";

    public PlayableAnimatorLoopType LoopType { get; private set; }

    public Action<string, int>? OnAnimationFinished { get; set; }

    public float Speed
    {
        get => speed;
        set
        {
            speed = value;
            if (Current is { } clip) clip.Speed = value;
        }
    }

    /// <summary>Seconds; 0 when nothing plays.</summary>
    public double CurrentTime
    {
        get => Current?.Time ?? 0;
        set
        {
            if (Current is { } clip) clip.Time = value;
        }
    }

    /// <summary>A share of the clip.</summary>
    public float CurrentNormalizeTime
    {
        get => Current is { Clip.Length: > 0 } clip ? (float)(clip.Time / clip.Clip.Length) : 0;
        set => CurrentTime = (Current?.Clip.Length ?? 0) * value;
    }

    private ClipPlayer? Current => currentIndex < 0 ? null : Mixer.GetPlayer(currentIndex);

    public void SetBlendTimeScale(float scale) => blendTimeScale = scale;

    public void SetTimeUpdateMode(ClipClock mode)
    {
        // Manual is refused and the earlier clock stays. The choice affects only the seconds that
        // Blend counts.
        if (mode == ClipClock.Manual) LogUtility.LogError("PlayableBlender not support DirectorUpdateMode.Manual");
        else isUnscaled = mode != ClipClock.Game;
    }

    /// <summary>One step. Whoever has just changed the clip calls it to see the change in this very frame.</summary>
    public void Update()
    {
        if (currentStatus is BlendStatus.Blending or BlendStatus.OffBlending) Blend();
        if (currentStatus is BlendStatus.Blending or BlendStatus.Idle) Safely.Run(checkEnd);
    }

    public void DumpBlendBackIndex(string prefix) =>
        Log.Info($"{prefix} next:{currentIndex}:  {string.Concat(leaving.Select(static clip => $"{clip.Index} "))}");

    /// <summary>Where a clip plays that has no place of its own: where it still is, in a free place, or in the next one.</summary>
    internal int PlaceFor(ClipPlayer player)
    {
        for (int i = 0; i < Mixer.InputCount; i++)
            if (Mixer.GetPlayer(i) == player) return i;

        int place = NextPlace();
        // Takes places in turn until one is silent. If all are audible, one more step leads back
        // to the first one tried: with three places and a turn at 0, it tries 0, 1, 2 and takes 0.
        for (int seen = 1; seen < Mixer.InputCount && Mixer.GetWeight(place) > 0; seen++) place = NextPlace();
        if (Mixer.GetWeight(place) > 0) place = NextPlace();
        // An old fade left in the list would go on writing its weight to the new clip.
        Forget(place);
        // Otherwise StartBlend would take the new clip for the one already playing and only move
        // its time, without a fade.
        if (place == currentIndex) currentIndex = -1;
        Mixer.SetWeight(place, 0);
        Mixer.SetPlayer(place, player);
        return place;
    }

    internal void StartBlend(
        int index, float blendInTime, float blendOutTime, string animationName, PlayableAnimatorLoopType loopType, float startTime)
    {
        ClipPlayer clip = Mixer.GetPlayer(index)!;
        clip.Speed = Speed;
        if (index == currentIndex)
        {
            clip.Time = startTime;
            return;
        }

        // A clip called back while it leaves goes on from the weight it has, say 0.4, without a
        // jump.
        startWeight = Mixer.GetWeight(index);
        // Must precede LeaveCurrent: it ends the clip's fade-out and frees an entry, so a full
        // list need not drop another clip.
        Forget(index);
        LeaveCurrent(blendOutTime);
        (currentIndex, CurentAnimationName) = (index, animationName);
        (blendTime, blendTargetTime, LoopType, animationLoopCount) = (0, blendInTime, loopType, 0);
        clip.Time = clip.Clip.Length * startTime;
        clip.Repeats = loopType == PlayableAnimatorLoopType.Loop || (loopType == PlayableAnimatorLoopType.FollowAnimationClip && clip.Clip.Loops);
        currentStatus = BlendStatus.Blending;
    }

    internal void StartOffBlend(float time)
    {
        if (currentIndex < 0) return;
        LeaveCurrent(time);
        (currentIndex, CurentAnimationName) = (-1, "");
        currentStatus = BlendStatus.OffBlending;
    }

    private int NextPlace()
    {
        int place = nextUseInputIndex;
        nextUseInputIndex = (place + 1) % Mixer.InputCount;
        return place;
    }

    /// <summary>From now on the current clip and all that were leaving before are gone after this time.</summary>
    private void LeaveCurrent(float time)
    {
        PrevAnimationName = CurentAnimationName;
        if (currentIndex >= 0)
        {
            if (leaving.Count == MostLeaving)
            {
                // Once off the list, no fade touches this clip again, so it must be silenced here
                // or it would stay audible.
                Mixer.SetWeight(leaving[0].Index, 0);
                leaving.RemoveAt(0);
            }

            leaving.Add(new Leaving(currentIndex, 0));
        }

        // All fades share one clock, which starts anew, so each clip needs its present weight as
        // its start. The span gives references into the list; a plain loop would change copies.
        foreach (ref Leaving clip in CollectionsMarshal.AsSpan(leaving)) clip.StartWeight = Mixer.GetWeight(clip.Index);
        (blendFadeOutTime, blendFadeOutTargetTime, startPresence) = (0, time, Mixer.Presence);
    }

    /// <summary>Asked in each frame by whoever speaks: it must not allocate.</summary>
    private void Forget(int index)
    {
        for (int i = leaving.Count - 1; i >= 0; i--)
            if (leaving[i].Index == index) leaving.RemoveAt(i);
    }

    private void Blend()
    {
        float seconds = (isUnscaled ? Time.UnscaledDeltaTime : Time.DeltaTime) * blendTimeScale;
        float fadeOut = Progress(ref blendFadeOutTime, blendFadeOutTargetTime, seconds);
        foreach (Leaving clip in leaving) Mixer.SetWeight(clip.Index, float.Lerp(clip.StartWeight, 0, fadeOut));
        if (fadeOut >= 1) leaving.Clear();

        if (currentStatus == BlendStatus.OffBlending)
        {
            Mixer.Presence = float.Lerp(startPresence, 0, fadeOut);
            if (fadeOut >= 1) currentStatus = BlendStatus.None;
            return;
        }

        float fadeIn = Progress(ref blendTime, blendTargetTime, seconds);
        Mixer.SetWeight(currentIndex, float.Lerp(startWeight, 1, fadeIn));
        Mixer.Presence = float.Lerp(startPresence, 1, fadeIn);
        // The two fades may differ in length, so blending lasts as long as the longer one.
        if (fadeIn >= 1 && fadeOut >= 1) currentStatus = BlendStatus.Idle;
    }

    private static float Progress(ref float time, float target, float seconds)
    {
        time += seconds;
        // A target of 0 gives 1 at once and is never divided by. After 0.1 of 0.4 seconds the
        // result is 0.25.
        return time >= target ? 1 : time / target;
    }

    private void CheckEnd()
    {
        if (Current is not { } clip || clip.Time <= clip.Clip.Length) return;
        animationLoopCount++;
        if (clip.Repeats)
        {
            // Wraps before the listener is called, so that a time it sets is not wrapped
            // afterwards.
            clip.Wrap();
            OnAnimationFinished?.Invoke(CurentAnimationName, animationLoopCount);
            return;
        }

        if (LoopType == PlayableAnimatorLoopType.Clamp) clip.StayAtEnd();
        // The time can stay past the end, which brings each later frame here again; the count lets
        // only the first one report.
        if (animationLoopCount > 1) return;
        // Stops the clip before the call: a listener may start it again, and that speed must last.
        clip.Speed = 0;
        OnAnimationFinished?.Invoke(CurentAnimationName, 1);
    }

    private record struct Leaving(int Index, float StartWeight);
}
