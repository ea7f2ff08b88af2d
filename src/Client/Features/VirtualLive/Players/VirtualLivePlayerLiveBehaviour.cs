using Velmo.Multiplay;

namespace Velmo;

/// <summary>How somebody is in the hall: they look where their camera looks, and walk aside without turning round.</summary>
public sealed class VirtualLivePlayerLiveBehaviour(IVirtualLivePlayer player) : VirtualLivePlayerBehaviourBase(player)
{
    /// <summary>Metres above the ground. From there heads fill the lower fifth of the picture, and nobody hides the stage.</summary>
    private const float EyeHeight = 1.5f;

    private const float HeadHeight = 0.52f, StampHeight = 1.5f, ThrowHeight = 0.5f, ThrowReach = 0.2f;

    /// <summary>Metres. Names of those farther off would cover each other.</summary>
    private const float NameReach = 4;

    /// <summary>Of a name a metre away: it is as large for whoever stands a little farther off.</summary>
    private const float NameScale = 0.0013f;

    /// <summary>Of a name, as a share: nobody sees less.</summary>
    private const float LeastGrowth = 0.02f;

    private static readonly int others = RenderLayers.Default, own = RenderLayers.Find("Lobby");

    private readonly PlayerJumpSimulator jumpSimulator = new();
    private VirtualLiveController? controller;
    private bool hasCome;

    /// <summary>Tells the others in the room; none when one is alone.</summary>
    private VirtualLiveMultiplayController? Room => controller?.MultiplayController;

    public override void OnInitialize()
    {
        base.OnInitialize();
        controller = VirtualLivePlayerManager.Instance?.LiveController;
        Player.UserNameMesh.SceneObject.Parent?.SetLayer(others);
        ShowLights(true); // Since the square they have been away.
        if (!Player.IsMine) return;
        SetNavMeshAgentActive(false);
        if (Player.Avatar is not null) OpenEyes(Player.Avatar);
    }

    public override void OnFinalize()
    {
        base.OnFinalize();
        Player.Avatar?.DestroyCameraPenlight();
        Player.Avatar?.SceneObject.SetLayer(own);
        Player.AvatarRoot.Transform.LocalPosition = Vector3.Zero;
        hasCome = false;
        Player.UserNameMesh.SceneObject.SetActive(false);
        Player.UserNameMesh.SceneObject.Parent?.SetLayer(own);
    }

    public override void OnAvatarLoaded()
    {
        base.OnAvatarLoaded();
        if (Player is { IsMine: true, Avatar: { } avatar }) OpenEyes(avatar);
        else Player.Avatar?.SceneObject.SetLayer(others);
    }

    public override void OnReceiveMovePlace()
    {
        Player.Avatar?.SceneObject.SetLayer(others);
        hasCome = true;
    }

    public override void UpdateInEveryState()
    {
        if (Player.IsMine)
        {
            UpdateRotation();
            Player.Avatar?.StandAt((controller?.CurrentLiveElapsedTime ?? 0) / 1000.0);
        }
        else if (hasCome) ShowName();

        Transform root = Player.AvatarRoot.Transform;
        root.LocalPosition = root.LocalPosition with { Y = jumpSimulator.UpdateJump(Time.DeltaTime) };
    }

    public override void UseStamp(int stampId) => Room?.SendAction(new ActionParam(ActionType.Stamp, stampId));

    public override void ReceiveStampAction(ActionParam param) =>
        controller?.SpawnStamp(param.actionId, Player.Transform.Position + new Vector3(0, StampHeight, 0));

    public override void SetRightPenlightColor(PenlightColorData color)
    {
        Player.Avatar?.RightPenlight.ChangeColor(color);
        Room?.SendAction(new ActionParam(ActionType.RightPenlight, color.Id));
    }

    public override void SetLeftPenlightColor(PenlightColorData color)
    {
        Player.Avatar?.LeftPenlight.ChangeColor(color);
        Room?.SendAction(new ActionParam(ActionType.LeftPenlight, color.Id));
    }

    public override bool UseItem(MasterVirtualItem item, string message)
    {
        if (controller?.stage.CurrentStageModel is not { } stage) return false;
        Vector3 ahead = Player.Transform.Forward, from = Player.Transform.Position + new Vector3(0, ThrowHeight, 0) + ahead * ThrowReach;
        if (ItemThrowCalculator.GetSpawnPoint(from, ahead, controller.vlResource.GetStageSettings(stage.StageInfo.Id)) is not { } landing)
        {
            controller.VirtualLiveFrontView.OnRejectedItem();
            return false;
        }

        Room?.SendItem(item.id, landing, message);
        controller.avatar.UseItem(item, VisitorText.NameOf(UserDataManager.Instance.information?.userGamedata?.name), from, landing, message, isMine: true);
        return true;
    }

    /// <summary>Everybody jumps at once, others as high as they like.</summary>
    public override void StartJumpMode(float maxHeight, float powerMin, float powerMax, float gravity, bool isInfinite, float late = 0)
    {
        jumpSimulator.Activate(maxHeight, powerMin, powerMax, gravity, isInfinite || !Player.IsMine);
        jumpSimulator.Jump(Player.IsMine ? 1 : RandomNumbers.General.Range(0f, 1), isForce: false);
        jumpSimulator.CatchUp(late);
    }

    public override void FinishJumpMode() => jumpSimulator.Inactivate();

    public override void Jump(float power)
    {
        if (jumpSimulator.Jump(power, isForce: !Player.IsMine) && Player.IsMine) Room?.SendAction(new ActionParam(ActionType.Jump, 0, power));
    }

    protected override StateBehaviour PadMoveState() => new() { Initialize = base.PadMoveState().Initialize, Update = Slide };

    private static Vector3 Flat(Vector3 way) => Vector3.Normalize(way with { Y = 0 });

    private void Slide() => Walk(Flat(Player.Transform.Forward) * Player.PadVector.Z + Flat(Player.Transform.Right) * Player.PadVector.X);

    /// <summary>From now on the camera looks through them. One's own body is seen over one's shoulder alone, and one's lights always.</summary>
    private void OpenEyes(AvatarModel avatar)
    {
        if (controller is null) return;
        avatar.SceneObject.SetLayer(own);
        AvatarCameraRoot eyes = Player.CameraRoot;
        (eyes.Pivot, eyes.PositionOffset) = (Player.Transform.SceneObject, new Vector3(0, EyeHeight - HeadHeight, 0));
        eyes.HeightRoot = avatar.GetBoneTransform("Head");
        controller.VirtualLiveCameraManager.SetTarget(eyes.SceneObject);
        avatar.SetupCameraPenlight(eyes.SceneObject)?.SetLayer(others);
    }

    /// <summary>Over one's shoulder one sees them in the hands of one's own body.</summary>
    private void HoldLights(AvatarModel avatar, bool isSeenFromBehind)
    {
        if (avatar.HasOwnArms != isSeenFromBehind) return;
        if (isSeenFromBehind) avatar.DestroyCameraPenlight();
        else avatar.SetupCameraPenlight(Player.CameraRoot.SceneObject)?.SetLayer(others);
    }

    private void ShowName()
    {
        if (controller?.VirtualLiveCameraManager.Camera.Transform is not { } eye) return;
        SceneObject name = Player.UserNameMesh.SceneObject;
        Transform label = name.Parent!.Transform;
        float distance = Vector3.Distance(eye.Position, label.Position);
        name.SetActive(distance is > VirtualLiveConfig.AvatarFadeDistanceFar and < NameReach && Player is { Avatar: not null, AvatarRoot.ActiveSelf: true });
        if (!name.ActiveSelf) return;
        label.Rotation = eye.Rotation;
        float size = distance * NameScale;
        if (MathF.Abs(label.LocalScale.Y - size) > size * LeastGrowth) label.LocalScale = new Vector3(size); // One's head moves all the time, and letters would be drawn anew.
    }

    private void UpdateRotation()
    {
        if (controller?.VirtualLiveCameraManager.VirtualLiveCamera?.GetRootTransform() is not { } camera) return;
        Vector3 ahead = camera.Transform.Forward;
        Player.Transform.EulerAngles = Player.Transform.EulerAngles with { Y = float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z)) };
        if (Player.Avatar is not { } avatar) return;
        HoldLights(avatar, isSeenFromBehind: controller.VirtualLiveCameraManager.CameraType == VirtualLiveCameraType.ThirdPerson);
        avatar.UpdateCameraPenlight(camera.Transform.Rotation);
    }
}
