namespace Velmo;

/// <summary>
/// Seen with its own eyes, an avatar is two sleeves with a light in each hand, which turn with the look. They are at both sides of the picture: where its true arms
/// are, nobody would see them.
/// </summary>
public sealed partial class AvatarModel
{
    private const string OwnIdle = "own_idle", OwnSwing = "own_swing";
    private const float OwnSize = 0.78f;

    /// <summary>From the eyes to the feet of whoever has these arms.</summary>
    private static readonly Vector3 OwnPlace = new(0, -0.68f, 0.62f);

    private SceneObject? cameraRotationPivot;
    private PlayableAnimator? ownArms;

    public bool HasOwnArms => cameraRotationPivot.IsAlive();

    /// <returns>What turns with the camera; none when it has no lights yet.</returns>
    public SceneObject? SetupCameraPenlight(SceneObject cameraRoot)
    {
        if (!LeftPenlight.IsAlive() || !RightPenlight.IsAlive())
        {
            LogUtility.LogError("Reference penlights are not initialized.");
            return null;
        }

        if (cameraRotationPivot.IsAlive()) return cameraRotationPivot;
        cameraRotationPivot = new SceneObject("RotationPivot", cameraRoot);
        if (AssetBundleUtility.LoadSceneNode(AssetBundleNames.GetVirtualLiveAvatarBundleName("default"), "arms")?.Create(cameraRotationPivot) is not { } arms) return cameraRotationPivot;
        (arms.Transform.LocalPosition, arms.Transform.LocalScale) = (OwnPlace, new Vector3(OwnSize));
        arms.GetComponentInChildren<Renderer>()!.Values = modelRenderer.Values;
        ownArms = arms.AddComponent<PlayableAnimator>();
        ownArms.Initialize("AvatarGraph", 1, PlayableAnimator.InputPlayableUseType.Recycle, Places);
        foreach (string name in (ReadOnlySpan<string>)[OwnIdle, OwnSwing])
            if (AssetBundleUtility.LoadAsset<Clip>(MotionBundle, name) is { } clip) ownArms.RegisterAnimationClip(0, clip);
        ownArms.FinalizeSetup(arms.GetComponent<Animator>()!);
        ownArms.RegisterAnimationFinishCallBack(0, (name, _) =>
        {
            if (name != OwnIdle) ownArms.ChangeAnimation(0, OwnIdle, GestureFade);
        });
        ownArms.ChangeAnimation(0, OwnIdle, 0);
        Hold(LeftPenlight.SceneObject, arms.FindDeep(LeftPenlightRootName)!);
        Hold(RightPenlight.SceneObject, arms.FindDeep(RightPenlightRootName)!);
        return cameraRotationPivot;
    }

    /// <summary>In each frame.</summary>
    public void UpdateCameraPenlight(Quaternion rotation) => cameraRotationPivot.OrNone()?.Transform.Rotation = rotation;

    public void DestroyCameraPenlight()
    {
        if (!cameraRotationPivot.IsAlive()) return;
        Hold(LeftPenlight.SceneObject, leftPenlightRoot);
        Hold(RightPenlight.SceneObject, rightPenlightRoot);
        cameraRotationPivot.Destroy();
        (cameraRotationPivot, ownArms) = (null, null);
    }

    /// <summary>Whoever claps sees how their own hands do.</summary>
    /// <param name="motion">Of the whole avatar.</param>
    private void MoveOwnArms(string motion)
    {
        const string emote = "avatar_motion", own = "own_motion";
        if (!ownArms.IsAlive() || !motion.StartsWith(emote, StringComparison.Ordinal)) return;
        string name = own + motion[emote.Length..];
        if (!ownArms.ExistsAnimation(name))
        {
            if (AssetBundleUtility.LoadAsset<Clip>(MotionBundle, name) is not { } clip) return;
            ownArms.RegisterAnimationClip(0, clip);
        }

        ownArms.ChangeAnimation(0, name, GestureFade);
    }

    private static void Hold(SceneObject penlight, SceneObject hand)
    {
        penlight.SetParent(hand, keepWorld: false);
        (penlight.Transform.LocalPosition, penlight.Transform.LocalRotation, penlight.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }
}
