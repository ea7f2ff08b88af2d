namespace Velmo.Core.Model;

/// <summary>
/// Lets somebody move by clips from bundles: they breathe, move their body and their face, and speak. A motion that ends goes over into the loop that was
/// named with it.
/// </summary>
public sealed class MotionController : Component
{
    private const int RECYCLE_SLOT = 24;
    /// <summary>What everybody's breath and lips do.</summary>
    public const string CommonMotions = "model3d/motion/common/default";
    private const float MouthBlend = 0.1f;

    /// <summary>How loud a voice must be for each form of the mouth.</summary>
    private static readonly (float Above, LIPSYNC Mouth)[] Loudness = [(0.3f, LIPSYNC.A), (0.24f, LIPSYNC.O), (0.17f, LIPSYNC.U), (0.1f, LIPSYNC.E)];

    private readonly Dictionary<int, string> loopAnimationNameDict = new() { [(int)PLAYABLE_LAYER.MOTION] = "", [(int)PLAYABLE_LAYER.FACIAL] = "" };
    private readonly Dictionary<LIPSYNC, Clip> lipsyncMotionDict = [];
    private readonly Dictionary<string, BundleReader?> bundles = [];
    private PlayableAnimator playableAnimator = null!;
    private AudioAnalyzer? analyzer;

    public enum PLAYABLE_LAYER
    {
        BREATH = 0,
        MOTION = 1,
        MOTION_OVERRIDE = 2,
        FACIAL = 3,
        LIPSYNC = 4,
    }

    public enum LIPSYNC
    {
        A = 0,
        U = 1,
        E = 2,
        O = 3,
        N = 4,
    }

    /// <summary>Once the model is whole: clips look for its bones.</summary>
    public void Setup()
    {
        Animator animator = SceneObject.GetComponentInChildren<Animator>(includeInactive: true) ?? SceneObject.AddComponent<Animator>();
        playableAnimator = SceneObject.AddComponent<PlayableAnimator>();
        playableAnimator.Initialize("AvatarGraph", Enum.GetValues<PLAYABLE_LAYER>().Length, PlayableAnimator.InputPlayableUseType.Recycle, RECYCLE_SLOT);
        playableAnimator.FinalizeSetup(animator);
        foreach (int layer in loopAnimationNameDict.Keys)
            playableAnimator.RegisterAnimationFinishCallBack(layer, (motionName, loopCount) => OnFinishMotion(layer, motionName, loopCount));
        SetupBreath();
        SetupLipSync();
    }

    public void SetupBreath()
    {
        if (Load(CommonMotions, "breath_loop") is not { } breath) return;
        playableAnimator.RegisterAnimationClip((int)PLAYABLE_LAYER.BREATH, breath);
        playableAnimator.ChangeAnimation((int)PLAYABLE_LAYER.BREATH, breath.Name, blendTime: 0);
    }

    /// <summary>They have been breathing for so many seconds.</summary>
    public void BreatheSince(float seconds) => playableAnimator.SetAnimationTime((int)PLAYABLE_LAYER.BREATH, seconds);

    public void SetupLipSync()
    {
        foreach (LIPSYNC mouth in Enum.GetValues<LIPSYNC>())
        {
            if (Load(CommonMotions, $"lipsync_{mouth.ToString().ToLowerInvariant()}_01") is not { } clip) continue;
            lipsyncMotionDict[mouth] = clip;
            playableAnimator.RegisterAnimationClip((int)PLAYABLE_LAYER.LIPSYNC, clip);
        }
    }

    /// <summary>Plays a motion and then the loop; without the motion, the loop at once.</summary>
    /// <param name="startTime">A share of the clip.</param>
    public void ChangeMotion(int layer, string bundleName, string motionName, string loopMotionName, float fadeTime, float startTime)
    {
        SetLoopMotion(layer, bundleName, loopMotionName, fadeTime);
        if (!ChangeMotion(layer, bundleName, motionName, fadeTime, startTime)) ChangeMotion(layer, bundleName, loopMotionName, fadeTime, startTime);
    }

    /// <summary>The same as if it had begun some seconds ago.</summary>
    public void ChangeMotionSince(int layer, string bundleName, string motionName, string loopMotionName, float fadeTime, float seconds)
    {
        float length = Load(bundleName, motionName)?.Length ?? 0;
        if (seconds < length) ChangeMotion(layer, bundleName, motionName, loopMotionName, fadeTime, seconds / length);
        else if (SetLoopMotion(layer, bundleName, loopMotionName, fadeTime))
            ChangeMotion(layer, bundleName, loopMotionName, fadeTime, Load(bundleName, loopMotionName) is { Length: > 0 } loop ? (seconds - length) / loop.Length % 1 : 0);
    }

    /// <returns>Whether there is such a motion.</returns>
    public bool ChangeMotion(int layer, string bundleName, string motionName, float fadeTime, float startTime)
    {
        if (Register(layer, bundleName, motionName) is not { } name) return false;
        PlayableBlender? blender = playableAnimator.ChangeAnimation(layer, name, fadeTime, PlayableAnimatorLoopType.FollowAnimationClip, startTime);
        if (fadeTime <= 0) blender?.Update(); // Whoever has just come would stand there for a frame as they were modelled.
        return true;
    }

    /// <summary>What follows the layer's motion when that has ended.</summary>
    /// <returns>Whether there is such a motion. If not, nothing follows.</returns>
    public bool SetLoopMotion(int layer, string bundleName, string motionName, float fadeTime)
    {
        string? name = Register(layer, bundleName, motionName);
        loopAnimationNameDict[layer] = name ?? "";
        return name is not null;
    }

    public void SetLayerMask(int layer, ClipMask? mask) => playableAnimator.SetLayerMask(layer, mask);

    public float GetLayerWeight(int layer) => playableAnimator.GetLayerWeight(layer);

    public void SetLayerWeight(int layer, float weight) => playableAnimator.SetLayerWeight(layer, weight);

    public void SetSpeed(int layer, float speed) => playableAnimator.SetSpeed(layer, speed);

    /// <summary>The mouth follows this voice from now on; none closes it.</summary>
    public void SetLipSync(AudioAnalyzer? analyzer) => this.analyzer = analyzer;

    /// <summary>The form of the mouth for a voice so loud.</summary>
    internal static LIPSYNC MouthOf(float level)
    {
        foreach ((float above, LIPSYNC mouth) in Loudness)
            if (level > above) return mouth;
        return LIPSYNC.N;
    }

    protected override void OnLateUpdate()
    {
        if (lipsyncMotionDict.TryGetValue(MouthOf(analyzer?.Rms ?? 0), out Clip? clip))
            playableAnimator.ChangeAnimation((int)PLAYABLE_LAYER.LIPSYNC, clip.Name, MouthBlend);
    }

    protected override void OnDestroyed()
    {
        foreach (BundleReader? bundle in bundles.Values) bundle?.Dispose();
    }

    private void OnFinishMotion(int layer, string motionName, int loopCount)
    {
        if (playableAnimator.GetCurrentAnimationClip(layer) is not { Loops: false }) return;
        string next = loopAnimationNameDict[layer];
        if (next.Length > 0 && playableAnimator.ExistsAnimation(next)) playableAnimator.ChangeAnimation(layer, next, blendTime: 0);
    }

    /// <summary>Makes a clip known by the names of its bundle and its own. None when there is no such clip.</summary>
    private string? Register(int layer, string bundleName, string motionName)
    {
        string name = $"{bundleName}/{motionName}";
        if (playableAnimator.ExistsAnimation(name)) return name;
        if (Load(bundleName, motionName) is not { } clip) return null;
        playableAnimator.RegisterAnimationClip(layer, clip, name);
        return name;
    }

    private Clip? Load(string bundleName, string clipName)
    {
        if (!bundles.TryGetValue(bundleName, out BundleReader? bundle)) bundles[bundleName] = bundle = BundleReader.Open(bundleName);
        return bundle?.Assets?.Load<Clip>(clipName);
    }
}
