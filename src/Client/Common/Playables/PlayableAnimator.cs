namespace Kt;

/// <summary>
/// Plays clips by name on several layers of one object and blends from each to the next. Initialize, register the clips, finalize; then
/// change clips at any time.
/// </summary>
public sealed class PlayableAnimator : Component
{
    private readonly List<PlayableBlender> blenders = [];
    private readonly Dictionary<string, AnimationElement> animationDictonary = [];
    private InputPlayableUseType inputPlayableUseType;
    private ClipClock timeUpdateMode = ClipClock.Game;
    private Animator? animator;
    private ClipMix? graph;

    public enum InputPlayableUseType
    {
        /// <summary>Each clip has a place of its own in its layer, and belongs to it.</summary>
        BuildUp = 0,

        /// <summary>Clips share a few places and play on any layer.</summary>
        Recycle = 1,
    }

    public bool IsPause { get; private set; }

    /// <param name="graphName">For the log.</param>
    public void Initialize(
        string graphName, int useLayerSize, InputPlayableUseType inputPlayableUseType = InputPlayableUseType.BuildUp, int recycleSlot = 4)
    {
        Forget();
        this.inputPlayableUseType = inputPlayableUseType;
        graph = new ClipMix { Name = graphName };
        int places = inputPlayableUseType == InputPlayableUseType.Recycle ? recycleSlot : 0;
        for (int i = 0; i < useLayerSize; i++) blenders.Add(new PlayableBlender(places));
        SetTimeUpdateMode(timeUpdateMode);
    }

    /// <param name="animationName">Empty for the clip's own. A name that is known already now means this clip.</param>
    public void RegisterAnimationClip(int layerIndex, Clip clip, string animationName = "")
    {
        PlayableBlender blender = blenders[layerIndex];
        ClipPlayer player = graph!.CreatePlayer(clip);
        animationDictonary[animationName.Length > 0 ? animationName : clip.Name] = new AnimationElement(player, blender.Mixer.InputCount);
        if (inputPlayableUseType == InputPlayableUseType.BuildUp) blender.Mixer.Add(player);
    }

    public void FinalizeSetup(Animator bindAnimator)
    {
        foreach (PlayableBlender blender in blenders)
        {
            graph!.Layers.Add(blender.Mixer);
            blender.SetTimeUpdateMode(graph.Clock);
        }

        animator = bindAnimator;
        animator.Mix = graph;
        graph!.IsPlaying = true;
    }

    /// <inheritdoc cref="ChangeAnimation(int, string, float, float, PlayableAnimatorLoopType, float, bool)"/>
    public PlayableBlender? ChangeAnimation(
        int layerIndex, string animationName, float blendTime, PlayableAnimatorLoopType loopType = PlayableAnimatorLoopType.FollowAnimationClip,
        float startTime = 0, bool isSameAnimationRewind = true) =>
        ExistsAnimation(animationName)
            ? ChangeAnimation(layerIndex, animationName, blendTime, blendTime, loopType, startTime, isSameAnimationRewind)
            : null;

    /// <param name="startTime">A share of the clip; seconds if it is the one that plays already.</param>
    /// <param name="isSameAnimationRewind">Off: the clip that plays already plays on.</param>
    /// <returns>The layer; none when there is no such clip or layer.</returns>
    public PlayableBlender? ChangeAnimation(
        int layerIndex, string animationName, float blendInTime, float blendOutTime,
        PlayableAnimatorLoopType loopType = PlayableAnimatorLoopType.FollowAnimationClip, float startTime = 0, bool isSameAnimationRewind = true)
    {
        if (!animationDictonary.TryGetValue(animationName, out AnimationElement? element))
        {
            LogUtility.LogError("{0} is not Found.", animationName);
            return null;
        }

        if (BlenderOf(layerIndex) is not { } blender) return null;
        if (!isSameAnimationRewind && animationName == blender.CurentAnimationName) return blender;
        int place = inputPlayableUseType == InputPlayableUseType.BuildUp ? element.InputIndex : blender.PlaceFor(element.Playable);
        blender.StartBlend(place, blendInTime, blendOutTime, animationName, loopType, startTime);
        return blender;
    }

    public PlayableBlender? ChangeAnimationOff(int layerIndex, float blendTime)
    {
        PlayableBlender? blender = BlenderOf(layerIndex);
        blender?.StartOffBlend(blendTime);
        return blender;
    }

    /// <param name="callback">Hears the clip's name and how often it has come to its end.</param>
    public void RegisterAnimationFinishCallBack(int layerIndex, Action<string, int>? callback) => blenders[layerIndex].OnAnimationFinished = callback;

    public bool ExistsAnimation(string animationName) => animationDictonary.ContainsKey(animationName);

    public bool IsFinishedAnimation(int layerIndex)
    {
        BlenderOf(layerIndex);
        return GetAnimationNormalizeTime(layerIndex) >= 1;
    }

    public string GetCurrentAnimationName(int layerIndex) => blenders[layerIndex].CurentAnimationName;

    public Clip? GetCurrentAnimationClip(int layerIndex) => animationDictonary.GetValueOrDefault(GetCurrentAnimationName(layerIndex))?.Playable.Clip;

    /// <summary>In seconds.</summary>
    public double GetAnimationTime(int layerIndex) => blenders[layerIndex].CurrentTime;

    public void SetAnimationTime(int layerIndex, double time) => blenders[layerIndex].CurrentTime = time;

    /// <summary>As a share of the clip.</summary>
    public float GetAnimationNormalizeTime(int layerIndex) => blenders[layerIndex].CurrentNormalizeTime;

    public void SetAnimationNormalizeTime(int layerIndex, float time) => blenders[layerIndex].CurrentNormalizeTime = time;

    public void SetSpeed(int layerIndex, float speed)
    {
        if (BlenderOf(layerIndex) is { } blender) blender.Speed = speed;
    }

    public float GetSpeed(int layerIndex) => BlenderOf(layerIndex)?.Speed ?? 1;

    public void SetLayerMask(int layerIndex, ClipMask? mask)
    {
        if (LayerOf(layerIndex) is { } layer) layer.Mask = mask;
    }

    public void SetLayerAdditive(int layerIndex, bool isAdditive)
    {
        if (LayerOf(layerIndex) is { } layer) layer.IsAdditive = isAdditive;
    }

    public void SetLayerWeight(int layerIndex, float weight)
    {
        if (LayerOf(layerIndex) is { } layer) layer.Weight = weight;
    }

    public float GetLayerWeight(int layerIndex) => LayerOf(layerIndex)?.Weight ?? 0;

    /// <summary>Blends keep the clock that they were finalized with.</summary>
    public void SetTimeUpdateMode(ClipClock mode)
    {
        if (mode == ClipClock.Manual)
        {
            LogUtility.LogError("PlayableAnimator not support DirectorUpdateMode.Manual");
            return;
        }

        timeUpdateMode = mode;
        if (graph is not null) graph.Clock = mode;
    }

    public void Pause() => SetPause(true);

    public void Resume() => SetPause(false);

    protected override void OnUpdate()
    {
        // Whoever hears that a clip has ended may set up everything anew.
        for (int i = 0; i < blenders.Count; i++) blenders[i].Update();
    }

    protected override void OnDestroyed() => Forget();

    /// <summary>The object stays as it stands.</summary>
    private void Forget()
    {
        if (animator.IsAlive() && animator.Mix == graph) animator.Mix = null;
        animator = null;
        graph = null;
        blenders.Clear();
        animationDictonary.Clear();
    }

    private void SetPause(bool isPause)
    {
        if (IsPause == isPause) return;
        IsPause = isPause;
        if (graph is not null) graph.IsPlaying = !isPause;
        foreach (PlayableBlender blender in blenders) blender.SetBlendTimeScale(isPause ? 0 : 1);
    }

    private PlayableBlender? BlenderOf(int layerIndex) => AtOrError(blenders, layerIndex);

    private ClipLayer? LayerOf(int layerIndex) => AtOrError(graph?.Layers ?? [], layerIndex);

    private static T? AtOrError<T>(List<T> layers, int index) where T : class
    {
        if (index < layers.Count) return layers[index];
        LogUtility.LogError("layerIndex is overflow.");
        return null;
    }

    private sealed record AnimationElement(ClipPlayer Playable, int InputIndex);
}
