namespace Velmo;

/// <summary>Moves like anybody in the audience, but is not seen itself: a part of the crowd stands as it does.</summary>
public sealed class FarBaseAvatar : Component
{
    private const float IdleFade = 0.1f, ApartAtStart = 0.05f;
    private const int Places = 8;

    private readonly Dictionary<string, MasterAvatarMotion> motionDict = [];
    private PlayableAnimator playableAnimator = null!;
    private float animationOffset;
    private double now, begun;

    public bool AdjustRhythm { get; private set; }

    public SkinnedMeshRenderer MeshRenderer { get; private set; } = null!;

    private bool FollowsMusic => AdjustRhythm && motionDict.GetValueOrDefault(playableAnimator.GetCurrentAnimationName(0)) is { syncMusicFlg: true };

    private static string MotionBundle => AssetBundleNames.GetVirtualLiveAvatarMotionBundleName();

    /// <param name="animationOffset">From 0 for the first to 1 for the last one: so they are a little before and behind each other.</param>
    public void Setup(string bundleName, float animationOffset)
    {
        this.animationOffset = 2 * animationOffset - 1;
        SceneObject body = AvatarFactory.Create(bundleName, SceneObject) ?? throw new InvalidDataException($"The crowd has no body \"{bundleName}\"");
        MeshRenderer = body.GetComponentInChildren<SkinnedMeshRenderer>()!;
        MeshRenderer.Enabled = false;
        playableAnimator = SceneObject.AddComponent<PlayableAnimator>();
        playableAnimator.Initialize("AvatarGraph", 1, PlayableAnimator.InputPlayableUseType.Recycle, Places);
        PlayIdle();
        playableAnimator.FinalizeSetup(body.GetComponentInChildren<Animator>()!);
        playableAnimator.RegisterAnimationFinishCallBack(0, OnFinishMotion);
    }

    /// <inheritdoc cref="ChangeMotion"/>
    public void PlayIdle(float late = 0) => ChangeMotion(AvatarConfig.IdleMotion, Math.Clamp(IdleFade - late, 0, IdleFade), late);

    /// <summary>An unknown movement changes nothing.</summary>
    /// <param name="late">Seconds since it should have begun.</param>
    public void ChangeMotion(MasterAvatarMotion motion, float fadeTime, float late = 0)
    {
        string name = motion.assetbundleName ?? "";
        if (!playableAnimator.ExistsAnimation(name))
        {
            if (AssetBundleUtility.LoadAsset<Clip>(MotionBundle, name) is not { } clip) return;
            playableAnimator.RegisterAnimationClip(0, clip, name);
        }

        motionDict[name] = motion;
        PlayableBlender? blender = playableAnimator.ChangeAnimation(0, name, fadeTime);
        if (fadeTime <= 0) blender?.Update(); // Not a frame later.
        begun = Math.Round(now - late, 3); // The evening has no finer time. Whoever comes later finds the very same pose.
        ShowAt(now);
    }

    /// <summary>The same moment of an evening finds it in the same pose, whoever comes late or was away. What belongs to the music follows that.</summary>
    /// <param name="now">Seconds of the evening.</param>
    public void ShowAt(double now)
    {
        this.now = now;
        if (playableAnimator.GetCurrentAnimationClip(0) is not { Length: > 0 } clip || FollowsMusic) return;
        double time = now - begun + animationOffset * ApartAtStart * clip.Length;
        playableAnimator.SetAnimationTime(0, clip.Loops ? time - Math.Floor(time / clip.Length) * clip.Length : time);
    }

    public void StartAdjustRhythm() => AdjustRhythm = true;

    public void EndAdjustRhythm()
    {
        AdjustRhythm = false;
        PlayIdle();
    }

    public void UpdateRhythm(in MusicScoreInfo info, AvatarEvent? it)
    {
        if (it is { LoopBars: > 0 } && FollowsMusic)
            playableAnimator.SetAnimationNormalizeTime(0, AvatarModel.ProgressOf(it, info, animationOffset));
    }

    /// <summary>Notes where its bones are, seen from where it stands.</summary>
    public void BakeMesh(Span<Vector4> pose, float height)
    {
        Matrix4x4 toOwn = Transform.WorldToLocal * Matrix4x4.CreateTranslation(0, height, 0);
        for (int i = 0; i < MeshRenderer.Bones.Length; i++) DrawList.WriteBone(pose, i, MeshRenderer.Mesh!.BindPoses[i] * MeshRenderer.Bones[i].LocalToWorld * toOwn);
    }

    private void OnFinishMotion(string name, int count)
    {
        if (playableAnimator.GetCurrentAnimationClip(0)?.Loops == false) PlayIdle();
    }
}
