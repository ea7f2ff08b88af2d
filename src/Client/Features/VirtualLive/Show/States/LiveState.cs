/*
 * Plays a song with its timelines, effects and audience, led by the position of the sound. PreLoad
 * measures the song, loads its score and events and reads the timelines, which Rehearse can
 * evaluate once beforehand. Init binds them and starts the sound; Execute then reads the clock,
 * moves the score on and runs the events whose bar has come. Pause stops the sound and Resume
 * starts it again at the evening's time. Uninit destroys the timelines, so they need PreLoad
 * before they can play again.
 */
namespace Velmo;

/// <summary>A song is on. Everything follows its sound.</summary>
public sealed class LiveState(LiveData liveData) : StageState(liveData)
{
    /// <summary>Seconds by which nobody hears that a picture is early or late.</summary>
    private const float Unheard = 0.04f;

    private readonly SongClock clock = new();
    private readonly List<TimelineDirector> playableDirectors = [];
    /// <summary>
    /// Has to be in order of bar and progress: Execute stops at the first event that is not due,
    /// and an earlier one behind it would have to wait.
    /// </summary>
    private PerformanceEvent[] performanceEventArray = [];
    private AvatarEvent? currentAvatarEvent;
    private MusicScore? musicScore;
    /// <summary>
    /// The next event to run. Resume leaves it alone, so what came due during a pause is caught up
    /// afterwards and nothing runs twice.
    /// </summary>
    private int startPerformanceIndex;
    /// <summary>
    /// Seconds on the scale of the sound, start offset included, so that ReadClock can compare the
    /// two.
    /// </summary>
    private float eveningTime;
    private uint bgmId;

    /// <summary>The song as it sounds in the hall.</summary>
    private string CueName => $"{liveData.Vocal.assetbundleName}_VR";

    public override void PreLoad(int index, VirtualLiveController controller)
    {
        base.PreLoad(index, controller);
        long length = SoundManager.Instance.BGMPlayer.GetCueInfo(CueName)?.Cue.Length ?? 0;
        // The sound starts at MusicVideoStartTime, and what lies before is never heard: 120000 ms
        // with a start at 9 s leave 111000.
        Duration = length - (long)(liveData.MusicVideoStartTime * 1000);
        // Leaves musicScore null, by which Execute knows that there is nothing to do.
        if (Duration < 1)
        {
            LogUtility.LogError("楽曲の尺が正常に読めませんでした:{0}", liveData.Vocal.assetbundleName);
            return;
        }

        musicScore = MusicScoreFactory.Create(liveData.ScoreName);
        performanceEventArray = liveData.LivePerformanceData.GetPerformanceArray();
        AddTimelines();
    }

    /// <summary>Whatever takes long the first time has then been done.</summary>
    public void Rehearse()
    {
        // Needs the timelines of PreLoad. Init binds again, so nothing has to stay bound from
        // here.
        Bind();
        foreach (TimelineDirector director in playableDirectors) director.Evaluate();
        controller.musicVideo.UnbindingObject();
    }

    public override void Init(long timeMs)
    {
        controller.stage.Reset();
        Bind();
        SetAnimationLayers();
        controller.avatar.RelayoutStage(liveData.StageModelData.StageInfo.Id);
        Play(timeMs);
        controller.avatar.StartAdjustRhythm();
        controller.VirtualLiveFrontView.SetActiveItemSelector(true);
    }

    public override void Execute(long timeMs)
    {
        if (musicScore is null) return;
        // Set before ReadClock, which compares the sound with it.
        eveningTime = TimeOf(timeMs);
        LiveMonitor.MusicTime = ReadClock();
        // The score counts from the start offset, the sound from the beginning of its file: with 9
        // s of offset, sound at 12 s is second 3 of the score.
        musicScore.Update(LiveMonitor.MusicTime - liveData.MusicVideoStartTime);
        MusicScoreInfo now = MusicScore.CurrentFrameInfo;
        // Nothing is due before the song's first bar. Both values must be 0 or less, so bar 0 with
        // a progress of 0.1 goes on.
        if (now is { bar: <= 0, barProgress: <= 0 }) return;
        // One frame may run many: whoever comes in the middle gets all that has passed, in its
        // order.
        while (startPerformanceIndex < performanceEventArray.Length && IsDue(performanceEventArray[startPerformanceIndex], now))
            Run(performanceEventArray[startPerformanceIndex++], now); // Behind it already, should it fail.
        controller.avatar.UpdateRhythm(now, currentAvatarEvent);
        controller.stage.UpdateRhythm(now);
    }

    public override void Uninit()
    {
        SoundManager.Instance.StopBGM(bgmId);
        controller.FinishJumpMode();
        foreach (TimelineDirector director in playableDirectors) director.SceneObject.Destroy();
        // Emptied at once, so that no later Pause or Play meets a destroyed director.
        playableDirectors.Clear();
        controller.avatar.EndAdjustRhythm();
        controller.stage.Reset();
        controller.musicVideo.UnbindingObject();
        controller.stage.UnspawnEffects();
    }

    public override void FadeIn(float duration)
    {
        base.FadeIn(duration);
        // WaitState fades out with both of these at 1; the song brings them down to 0.
        controller.avatar.UpdateVirtualLiveGayaNormal(0, duration);
        controller.avatar.UpdateVirtualLiveGayaCheer(0, duration);
    }

    public override void FadeOut(float duration)
    {
        // Uninit does this too, since the player may go without a fade.
        controller.FinishJumpMode();
        base.FadeOut(duration);
    }

    public override void Pause()
    {
        SoundManager.Instance.StopBGM(bgmId);
        foreach (TimelineDirector director in playableDirectors) director.Pause();
    }

    /// <summary>
    /// The time has gone on during the pause, so the song continues where the evening is and not
    /// where it stopped.
    /// </summary>
    public override void Resume(long timeMs) => Play(timeMs);

    /// <summary>Seconds that an event lasts, which counts bars.</summary>
    internal static float GetEventDurationTime(IPersistentEvent it, TempoMap tempo)
    {
        // Whole bars and the rest are added apart: from bar 4 at 0.5, a duration of 2.25 ends in
        // bar 6 at 0.75. The rest may carry the progress beyond 1, as 0.5 and 0.75 give 1.25.
        // Subtracting two times of the tempo map counts tempo changes in between.
        float whole = MathF.Truncate(it.Duration);
        return tempo.GetTimeFromBar(it.Bar + (int)whole, it.BarProgress + it.Duration - whole) - tempo.GetTimeFromBar(it.Bar, it.BarProgress);
    }

    /// <summary>Seconds by which an event is late.</summary>
    internal static float GetEventOffsetTime(PerformanceEvent it, TempoMap tempo, in MusicScoreInfo now) =>
        Math.Max(now.time - tempo.GetTimeFromBar(it.bar, it.barProgress), 0);

    /// <summary>
    /// At bar 8 with 0.25, events at bar 7 with 0.9 and bar 8 with 0.25 are due, and one at bar 8
    /// with 0.3 is not.
    /// </summary>
    private static bool IsDue(PerformanceEvent it, in MusicScoreInfo now) => it.bar < now.bar || (it.bar == now.bar && it.barProgress <= now.barProgress);

    private void Bind() =>
        controller.musicVideo.BindingObject(playableDirectors, liveData.MusicVideoData, liveData.StageModelData, liveData.Character3dIds);

    /// <summary>
    /// Being early counts as the beginning: with an offset of 9 s, -500 ms and 0 both give 9, and
    /// 3000 ms gives 12.
    /// </summary>
    private float TimeOf(long timeMs) => Math.Max(timeMs / 1000f, 0) + liveData.MusicVideoStartTime;

    /// <summary>
    /// Where the song is. Sound begins a little sooner or later each time; whoever is alone sees the same picture nevertheless, since the evening's clock counts as long
    /// as both agree. That of a room is mended now and then, and people would twitch.
    /// </summary>
    private float ReadClock()
    {
        clock.Read(bgmId);
        // Sound at 10.03 against an evening at 10.00 differs by less than 0.04 and gives 10.00. At
        // 10.10 only 0.04 is taken off, which gives 10.06, so a real delay still shows.
        return controller.MultiplayController is null ? clock.Time - Math.Clamp(clock.Time - eveningTime, -Unheard, Unheard) : clock.Time;
    }

    /// <summary>Timelines are read before the evening begins.</summary>
    private void AddTimelines()
    {
        foreach (string name in liveData.TimelineBundleNames)
        {
            // A timeline whose bundle does not open is left out, and the song plays without it.
            if (BundleReader.Open(name) is not { } bundle) continue;
            TimelineDirector director = new SceneObject("Timeline", controller.SceneObject).AddComponent<TimelineDirector>();
            director.SceneObject.AddComponent<Belongings>().Keep(bundle);
            (director.Timeline, director.End, director.Leader) = (bundle.Load<TimelineAsset>("timeline"), TimelineEnd.Hold, () => ReadClock());
            playableDirectors.Add(director);
        }
    }

    private void SetAnimationLayers()
    {
        ILookup<AnimationTarget, string> names = performanceEventArray.OfType<StageEvent>()
            .ToLookup(static it => TargetOf(it), static it => it.AssetbundleName);
        // A lookup gives an empty sequence for a target that no event names, so each target is
        // set, even with nothing.
        foreach (AnimationTarget target in Enum.GetValues<AnimationTarget>())
            controller.stage.SetAnimationLayer(target, target == AnimationTarget.ExtensionModel
                ? performanceEventArray.OfType<ExtensionModelAnimationEvent>().Select(static it => it.AssetbundleName) : names[target]);
    }

    /// <summary>
    /// Below 0 is the stage itself, from 0 on one of its decorations.
    /// </summary>
    private static AnimationTarget TargetOf(StageEvent it) =>
        it.StageIndex < 0 ? AnimationTarget.StageModel : StageManager.GetStageDecorationAnimationTarget(it.StageIndex);

    private void Play(long timeMs)
    {
        // Sets eveningTime as well, so that a timeline asking ReadClock before the next Execute is
        // not measured by the old time.
        float time = eveningTime = TimeOf(timeMs);
        clock.Position = time * 1000;
        bgmId = SoundManager.Instance.PlayVRBGM(CueName, time);
        foreach (TimelineDirector director in playableDirectors)
        {
            director.Time = time;
            director.Play();
        }
    }

    private void Run(PerformanceEvent happened, in MusicScoreInfo now)
    {
        StageManager stage = controller.stage;
        // What is left falls below 0 once a lasting event is over: of 4 s begun 1.5 s ago, 2.5
        // remain. The score cannot be null, as Execute has tested it.
        float late = GetEventOffsetTime(happened, musicScore!.Tempo, now), left = happened is IPersistentEvent lasting ? GetEventDurationTime(lasting, musicScore.Tempo) - late : 0;
        // Where a type has two cases, the one for an index below 0, which means the whole stage,
        // must stay ahead of the general one.
        switch (happened)
        {
            case AvatarEvent it:
                // Kept for Execute, which hands it to the avatars' rhythm in each frame until
                // another replaces it.
                currentAvatarEvent = it;
                controller.avatar.ChangeOtherAvatarMotion(MasterDataManager.Instance.GetMasterAvatarMotion(it.AvatarMotionId), late);
                break;
            case PenlightEvent it: controller.avatar.ChangeOtherPenlightColor(it.PenlightColorId, it.PenlightRangeStart, it.PenlightRangeEnd, it.Offset, late); break;
            case SoundEffectEvent it: VirtualLiveSounds.PlayOnce(it.SoundEffect, late); break;
            case AmbientLightEvent { CharacterIndex: < 0 } it: stage.UpdateStageAmbientLight(it.Color, it.Intensity, it.Duration, late); break;
            case AmbientLightEvent it: stage.UpdateCharacterAmbientLight(it.Color, it.Intensity, it.CharacterIndex, it.Duration, late); break;
            case FogEvent it: stage.UpdateFog(it.Color, it.Near, it.Far, it.Duration); break;
            case EffectEvent { CharacterIndex: < 0 } it: stage.SpawnStageEffect(it.AssetbundleName, left, late); break;
            case EffectEvent it: stage.SpawnCharacterEffect(it.AssetbundleName, it.CharacterIndex, left, late); break;
            case StageEvent it: stage.PlayAnimation(TargetOf(it), it); break;
            case ExtensionModelAnimationEvent it: stage.PlayAnimation(AnimationTarget.ExtensionModel, it); break;
            case JumpEvent it:
                controller.OnTriggerJumpEvent(
                    it.MaxHeight, it.PowerMin, it.PowerMax, it.Gravity, it.IsInfinite, left, it.CpuRandomTimeMin, it.CpuRandomTimeMax, it.AutoJumpRandomness, late);
                break;
        }
    }
}
