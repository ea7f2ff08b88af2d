using Kt;

namespace Velmo;

/// <summary>How an avatar moves: all of it on one layer, and its arms on another one above.</summary>
public sealed partial class AvatarModel
{
    public const int ANIMATION_LAYER_BASE = 0;
    public const int ANIMATION_LAYER_PENLIGHT = 1;

    private const float IdleFade = 0.1f, GestureFade = 0.2f;
    private const int Places = 8;

    private readonly Dictionary<string, AvatarMotionData> motionDict = [];
    private float animationOffset;
    private PlayableAnimator? playableAnimator;
    private bool hasGesture;
    private double? gestureEnd;

    public AvatarControlMode ControlMode { get; private set; }

    /// <summary>Movements that belong to the music follow it.</summary>
    public bool AdjustRhythm { get; private set; }

    /// <summary>Runs when a movement that does not repeat itself has ended.</summary>
    public Action? MotionCallback { get; set; }

    public string? CurrentAnimationName => playableAnimator?.GetCurrentAnimationName(ANIMATION_LAYER_BASE);

    public float AnimationSpeed
    {
        get => playableAnimator?.GetSpeed(ANIMATION_LAYER_BASE) ?? 1;
        set => playableAnimator?.SetSpeed(ANIMATION_LAYER_BASE, value);
    }

    private static string MotionBundle => AssetBundleNames.GetVirtualLiveAvatarMotionBundleName();

    public void ChangeMotion(MasterAvatarMotion motion, float fadeTime, PlayableAnimatorLoopType loopType)
    {
        string name = motion.assetbundleName ?? "";
        ChangeMotion(name, motion.syncMusicFlg, fadeTime, loopType, ANIMATION_LAYER_BASE);
        MoveOwnArms(name);
    }

    /// <summary>An unknown movement changes nothing.</summary>
    public void ChangeMotion(string name, bool syncMusic, float fadeTime, PlayableAnimatorLoopType loopType, int layer)
    {
        if (playableAnimator is not { } player) return;
        if (!player.ExistsAnimation(name))
        {
            if (AssetBundleUtility.LoadAsset<Clip>(MotionBundle, name) is not { } clip) return;
            player.RegisterAnimationClip(layer, clip, name);
        }

        motionDict[name] = new AvatarMotionData(name, syncMusic);
        player.SetSpeed(layer, 1);
        player.ChangeAnimation(layer, name, fadeTime, loopType);
    }

    public void PlayIdle() => ChangeMotion(AvatarConfig.IdleMotion, IdleFade, PlayableAnimatorLoopType.FollowAnimationClip);

    /// <summary>Moves the arms once, over whatever the rest does.</summary>
    /// <param name="progress">Where in the movement it begins.</param>
    public void GestureMotion(string name, bool syncMusic, float progress, float speed)
    {
        if (playableAnimator is not { } player) return;
        string? current = CurrentAnimationName;
        if (current != name) ChangeMotion(name, syncMusic, 0, PlayableAnimatorLoopType.FollowAnimationClip, ANIMATION_LAYER_PENLIGHT);
        else progress = float.Lerp(player.GetAnimationNormalizeTime(ANIMATION_LAYER_PENLIGHT), progress, 0.1f);
        player.SetSpeed(ANIMATION_LAYER_PENLIGHT, speed);
        player.SetAnimationNormalizeTime(ANIMATION_LAYER_PENLIGHT, progress);
        if (current != AvatarConfig.RunMotion.assetbundleName) PlayIdle();
        player.SetLayerWeight(ANIMATION_LAYER_PENLIGHT, 1);
        (hasGesture, gestureEnd) = (true, null);
        ownArms.OrNone()?.ChangeAnimation(0, OwnSwing, 0);
    }

    public void StartAdjustRhythm() => AdjustRhythm = true;

    public void EndAdjustRhythm() => AdjustRhythm = false;

    /// <summary>Once a frame of a song: a movement that belongs to it goes round with its bars, everybody a little before or behind the others.</summary>
    public void UpdateRhythm(in MusicScoreInfo info, AvatarEvent? it)
    {
        if (!AdjustRhythm || ControlMode == AvatarControlMode.User || it is not { LoopBars: > 0 }) return;
        if (CurrentAnimationName is { } name && motionDict.GetValueOrDefault(name).syncMusicFlg)
            playableAnimator!.SetAnimationNormalizeTime(ANIMATION_LAYER_BASE, ProgressOf(it, info, animationOffset));
    }

    /// <param name="offset">Of whoever moves, from −1 to 1.</param>
    /// <returns>A share of the movement.</returns>
    internal static float ProgressOf(AvatarEvent it, in MusicScoreInfo info, float offset) =>
        (offset * it.Offset + info.bar + info.barProgress + it.LoopBars - (it.Bar + it.BarProgress)) / it.LoopBars % 1;

    /// <summary>As long as it just stands there, its breath follows this clock: then the same moment of an evening is the same picture for its eyes.</summary>
    public void StandAt(double seconds)
    {
        if (CurrentAnimationName == AvatarConfig.IdleMotion.assetbundleName) FollowClock(playableAnimator!, seconds);
        if (ownArms.IsAlive() && ownArms.GetCurrentAnimationName(0) == OwnIdle) FollowClock(ownArms, seconds);
    }

    public void SetControlMode(AvatarControlMode mode) => ControlMode = mode;

    /// <summary>After a gesture the arms return to what the rest does.</summary>
    protected override void OnUpdate()
    {
        if (!hasGesture || playableAnimator is not { } player) return;
        if (gestureEnd is null && player.GetAnimationNormalizeTime(ANIMATION_LAYER_PENLIGHT) < 1) return;
        gestureEnd ??= Time.UnscaledNow;
        float gone = (float)(Time.UnscaledNow - gestureEnd.Value) / GestureFade;
        player.SetLayerWeight(ANIMATION_LAYER_PENLIGHT, MathF.Max(0, 1 - gone));
        hasGesture = gone <= 1;
    }

    private static void FollowClock(PlayableAnimator player, double seconds)
    {
        if (player.GetCurrentAnimationClip(0) is { Length: > 0 } clip) player.SetAnimationTime(0, seconds % clip.Length);
    }

    private void SetupAnimation()
    {
        animationOffset = RandomNumbers.General.Range(-1f, 1f);
        playableAnimator = SceneObject.AddComponent<PlayableAnimator>();
        playableAnimator.Initialize("AvatarGraph", 2, PlayableAnimator.InputPlayableUseType.Recycle, Places);
        PlayIdle();
        playableAnimator.FinalizeSetup(this.GetComponentInChildren<Animator>()!);
        playableAnimator.RegisterAnimationFinishCallBack(ANIMATION_LAYER_BASE, OnFinishMotion);
        playableAnimator.SetLayerWeight(ANIMATION_LAYER_BASE, 1);
        playableAnimator.SetLayerWeight(ANIMATION_LAYER_PENLIGHT, 0);
        playableAnimator.SetLayerMask(ANIMATION_LAYER_PENLIGHT, AssetBundleUtility.LoadAsset<ClipMask>(MotionBundle, "motion_mask_swing"));
    }

    private void OnFinishMotion(string name, int count)
    {
        if (playableAnimator!.GetCurrentAnimationClip(ANIMATION_LAYER_BASE)?.Loops != false || playableAnimator.GetAnimationNormalizeTime(ANIMATION_LAYER_BASE) < 1) return;
        Safely.Run(MotionCallback);
        PlayIdle();
    }
}
