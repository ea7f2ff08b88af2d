/*
 * Plays clips on three layers of one player, for body, face and arms, and follows the end of the
 * body's motion. Initialize must run before a setup method, which prepares the player, registers
 * clips unless they come one by one, then attaches the animator and the end callback. The Change
 * methods settle the blend times and pass the request on, the body's through ChangeBody. An end
 * arrives by callback or by the per-frame check, and both go through ReportEnd, guarded by
 * awaitsEnd.
 */
using System.Globalization;

namespace Velmo;

public partial class Model2D
{
    private const int ArmLayer = 2, LayerCount = 3, RecycledInputs = 8;

    /// <summary>The least that a mark needs: what, and three times.</summary>
    private const int BlinkFields = 4;

    /// <summary>
    /// Blend times by clip name, shared by body and face. Lookups use the motion's name, so an
    /// entry is found only where the two are equal.
    /// </summary>
    private readonly Dictionary<string, Model2DBuildMotionMetaData> motionMetaMap = [];

    /// <summary>The body's motion has not been reported as ended since it was last asked for.</summary>
    private bool awaitsEnd;

    /// <summary>
    /// Set once setup is finished. Until then NameOn answers with an empty name and leaves the
    /// player alone.
    /// </summary>
    private bool isSetUp;

    /// <summary>
    /// The values are the layer indexes handed to the player. The arms have index 2 in ArmLayer,
    /// and LayerCount has to cover all three.
    /// </summary>
    public enum MotionLayer
    {
        Body = 0,
        Face = 1,
    }

    public enum MotionEventType
    {
        eveblink = 0,
    }

    /// <summary>Empty for somebody who plays no motions.</summary>
    public string CurrentMotionName => NameOn(MotionLayer.Body);

    public string CurrentFacialName => NameOn(MotionLayer.Face);

    /// <summary>None for somebody who plays no motions.</summary>
    protected PlayableAnimator? PlayableAnimator { get; private set; }

    /// <summary>
    /// Judged by the clip's own flag, not by the loop type given to ChangeMotion; false when there
    /// is no player or no current clip.
    /// </summary>
    private bool LoopsByItself => PlayableAnimator?.GetCurrentAnimationClip((int)MotionLayer.Body) is { Loops: true };

    /// <summary>Makes all motions and faces known.</summary>
    public virtual void SetupMotion(Model2DMotionLoader motionLoader)
    {
        InitializePlayer();
        Register(motionLoader, replacesBlending: false);
        FinalizePlayer();
    }

    /// <summary>Makes none known: <see cref="RegisterMotion"/> does, one by one.</summary>
    public virtual void SetupMotionSimple(Model2DMotionLoader motionLoader)
    {
        InitializePlayer();
        FinalizePlayer();
    }

    public virtual void SetupAdditionalMotion(Model2DMotionLoader motionLoader) => Register(motionLoader, replacesBlending: true);

    /// <summary>Fetches a motion from the bundle, unless it is known already.</summary>
    public void RegisterMotion(Model2DMotionLoader motionLoader, MotionLayer layer, string motionName)
    {
        if (ExistsMotion(motionName)) return;
        // A missing clip leaves the motion unknown. ScenarioModel then finds ExistsMotion false
        // and moves on to whatever waits in its queue.
        if (motionLoader.Loader?.LoadResource<Clip>(motionName + ClipFile.Extension) is not { } clip)
        {
            Log.Error($"motionがみつかりません。{motionName}{ClipFile.Extension}");
            return;
        }

        PlayableAnimator!.RegisterAnimationClip((int)layer, clip);
        if (Model2DLoaderBase.ReadRecord<Model2DBuildMotionMetaData>(motionLoader.Loader.LoadResource<TextAsset>($"{motionName}.asset")) is { } meta)
            motionMetaMap.TryAdd(clip.Name, meta);
    }

    public virtual bool ExistsMotion(string motionName) => PlayableAnimator?.ExistsAnimation(motionName) == true;

    public float GetBlendInTime(string motionName, float baseTime) => motionMetaMap.GetValueOrDefault(motionName)?.FadeInTime ?? baseTime;

    public float GetBlendOutTime(string motionName, float baseTime) => motionMetaMap.GetValueOrDefault(motionName)?.FadeOutTime ?? baseTime;

    // A motion that plays already begins anew, but for those forms that say otherwise.

    public virtual void ChangeMotion(string motionName, float blendTime, PlayableAnimatorLoopType loopType) =>
        ChangeBody(motionName, blendTime, blendTime, loopType);

    public virtual void ChangeMotion(string motionName, PlayableAnimatorLoopType loopType) =>
        ChangeMotion(motionName, GetBlendInTime(motionName, 1), loopType);

    /// <summary>Asked for the motion that plays, it lets it play on.</summary>
    public virtual void ChangeMotion(string motionName, float blendTime) =>
        ChangeBody(motionName, blendTime, blendTime, PlayableAnimatorLoopType.FollowAnimationClip, isSameAnimationRewind: false);

    public virtual void ChangeMotion(string motionName)
    {
        if (!ExistsMotion(motionName)) LogUtility.LogError("{0} is not Found.", motionName);
        // Blend in belongs to the motion that starts, blend out to the one that leaves, so both
        // are read before the change. If the new one has a FadeInTime of 0.2 and the old one no
        // record, they are 0.2 and 0.5.
        ChangeBody(motionName, GetBlendInTime(motionName, 0.5f), GetBlendOutTime(CurrentMotionName, 0.5f), PlayableAnimatorLoopType.FollowAnimationClip);
    }

    public virtual void ChangeFacial(string motionName, float blendTime, PlayableAnimatorLoopType loopType) =>
        PlayableAnimator?.ChangeAnimation((int)MotionLayer.Face, motionName, blendTime, loopType);

    public virtual void ChangeFacial(string motionName, PlayableAnimatorLoopType loopType) =>
        PlayableAnimator?.ChangeAnimation((int)MotionLayer.Face, motionName, GetBlendInTime(motionName, 0.25f), loopType);

    /// <summary>Asked for the face that plays, it lets it play on.</summary>
    public virtual void ChangeFacial(string motionName, float blendTime) =>
        PlayableAnimator?.ChangeAnimation((int)MotionLayer.Face, motionName, blendTime, isSameAnimationRewind: false);

    public virtual void ChangeFacial(string motionName) =>
        PlayableAnimator?.ChangeAnimation((int)MotionLayer.Face, motionName, GetBlendInTime(motionName, 0.25f));

    public virtual void ChangeArm(string motionName, float blendTime, PlayableAnimatorLoopType loopType) =>
        PlayableAnimator?.ChangeAnimation(ArmLayer, motionName, blendTime, loopType);

    public virtual void ChangeArm(string motionName, PlayableAnimatorLoopType loopType) =>
        PlayableAnimator?.ChangeAnimation(ArmLayer, motionName, GetBlendInTime(motionName, 0.25f), loopType);

    public virtual void ChangeArm(string motionName, float blendTime) => PlayableAnimator?.ChangeAnimation(ArmLayer, motionName, blendTime);

    public virtual void ChangeArm(string motionName) =>
        PlayableAnimator?.ChangeAnimation(ArmLayer, motionName, GetBlendInTime(motionName, 0.25f));

    public virtual void RemoveFacial(float blendTime) => PlayableAnimator?.ChangeAnimationOff((int)MotionLayer.Face, blendTime);

    public virtual void RemoveArm(float blendTime) => PlayableAnimator?.ChangeAnimationOff(ArmLayer, blendTime);

    /// <summary>Each change of the body sends the eyes to sleep. <see cref="OnFinishMotion"/> wakes them.</summary>
    protected void ChangeBody(
        string motionName, float blendInTime, float blendOutTime, PlayableAnimatorLoopType loopType, bool isSameAnimationRewind = true)
    {
        // With rewinding off, asking for the motion that plays leaves both the player and
        // awaitsEnd as they are. An unknown name does likewise.
        bool playsOn = !isSameAnimationRewind && motionName == CurrentMotionName;
        if (ExistsMotion(motionName) && !playsOn)
        {
            PlayableAnimator!.ChangeAnimation((int)MotionLayer.Body, motionName, blendInTime, blendOutTime, loopType);
            awaitsEnd = true;
        }

        EyeBlinkController.Sleep();
    }

    /// <summary>The body's motion has come to its end.</summary>
    protected virtual void OnFinishMotion(string motionName, int loopCount)
    {
        // A looping clip goes on after an end is reported, so the eyes stay asleep for it.
        if (!LoopsByItself) EyeBlinkController.WakeUp();
    }

    /// <summary>A motion marks a time: "eveblink,0.1,0.05,0.15" shuts the eyes, holds them and opens them again, in so many seconds each.</summary>
    protected virtual void OnModel2DInvokeUserData(string parameter)
    {
        // Empty fields are dropped before they are counted: "eveblink,,0.05,0.15" gives three,
        // fewer than the four needed, and is refused.
        string[] fields = parameter.Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (fields.Length == 0)
        {
            Log.Error("イベントパラメータがありません");
            return;
        }

        if (TextUtility.StringToEnum<MotionEventType>(fields[0]) != MotionEventType.eveblink) return;
        if (fields.Length < BlinkFields)
        {
            Log.Error("イベントパラメータが不足しています。");
            return;
        }

        EyeBlinkController.PlayCommand(SecondsOf(fields[1]), SecondsOf(fields[2]), SecondsOf(fields[3]));
    }

    /// <summary>
    /// The decimal sign is a point whatever the locale. Text that is no number, NaN and infinity
    /// become 0.1: "0.05" gives 0.05, while "1e50" overflows to infinity and gives 0.1.
    /// </summary>
    private static float SecondsOf(string field) =>
        float.TryParse(field, NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds) && float.IsFinite(seconds) ? seconds : 0.1f;

    private void InitializePlayer()
    {
        PlayableAnimator!.Initialize($"{SceneObject.Name}Graph", LayerCount, PlayableAnimator.InputPlayableUseType.Recycle, RecycledInputs);
        PlayableAnimator.SetTimeUpdateMode(ClipClock.Game);
    }

    private void FinalizePlayer()
    {
        PlayableAnimator!.FinalizeSetup(Animator);
        // Only the body reports its end to this class; faces and arms finish unheard.
        PlayableAnimator.RegisterAnimationFinishCallBack((int)MotionLayer.Body, ReportEnd);
        isSetUp = true;
    }

    private void Register(Model2DMotionLoader motionLoader, bool replacesBlending)
    {
        foreach (Model2DBuildMotion motion in motionLoader.Motions ?? []) Register(motionLoader.ClipOf(motion), motion, MotionLayer.Body, replacesBlending);
        // Faces come second and never overwrite, so where a face and a body motion share a clip
        // name, the body's blend times stay.
        foreach (Model2DBuildMotion motion in motionLoader.Facials ?? []) Register(motionLoader.ClipOf(motion), motion, MotionLayer.Face, replacesBlending: false);
    }

    private void Register(Clip? clip, Model2DBuildMotion motion, MotionLayer layer, bool replacesBlending)
    {
        // A clip that the loader could not provide is skipped, and its motion gets no blend times
        // either.
        if (clip is null) return;
        PlayableAnimator!.RegisterAnimationClip((int)layer, clip);
        if (motion.Meta is null) return;
        if (replacesBlending) motionMetaMap[clip.Name] = motion.Meta;
        else motionMetaMap.TryAdd(clip.Name, motion.Meta);
    }

    /// <summary>The player tells only of a motion's first end. This is how the next one is noticed, when it was asked for again meanwhile.</summary>
    private void NoticeEnd()
    {
        // The order of the tests matters: awaitsEnd is raised only after ExistsMotion has found a
        // player, so somebody without one stops at the first test.
        if (awaitsEnd && !LoopsByItself && PlayableAnimator!.IsFinishedAnimation((int)MotionLayer.Body)) ReportEnd(CurrentMotionName, 1);
    }

    private void ReportEnd(string motionName, int loopCount)
    {
        // The callback and the per-frame check can both see the same end. The second to come finds
        // the flag down and stops here.
        if (!awaitsEnd) return;
        // Must come before OnFinishMotion, which in ScenarioModel may start the next queued motion
        // and raise the flag again; lowering it afterwards would lose that motion's end and stall
        // the queue. For a looping clip the flag stays up, so later callbacks still get through.
        awaitsEnd = LoopsByItself;
        OnFinishMotion(motionName, loopCount);
    }

    private string NameOn(MotionLayer layer) => isSetUp ? PlayableAnimator!.GetCurrentAnimationName((int)layer) : "";
}
