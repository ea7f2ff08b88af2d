using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The crowd of the hall: where it stands, and what it does.</summary>
public sealed partial class AvatarManager
{
    private const int FirstStage = 1;
    private const float GoldenRatio = 0.618034f;

    private readonly HashSet<string> choosers = [];

    private VirtualLiveController controller = null!;
    private SceneObject root = null!;
    private FarAvatarGroup? farAvatarGroup;
    private AudienceLight light = null!;
    private Dictionary<int, PenlightColorData> colors = [];
    private int? currentStageId;

    public void Setup(VirtualLiveController controller, SceneObject parent)
    {
        this.controller = controller;
        root = new SceneObject("AvatarRoot", parent);
        light = root.AddComponent<AudienceLight>();
    }

    public void Load()
    {
        colors = (MasterDataManager.Instance.GetMasterPenlightColorMap() ?? []).ToDictionary(static it => it.Key, static it => new PenlightColorData(it.Value));
        foreach (PenlightColorData color in colors.Values) _ = color.MasterPenlightColor.Color; // No song waits until a colour's code is read.
        if (AssetBundleNames.ExistsBundleFile(AssetBundleNames.GetVirtualLiveAvatarBundleName(FarAvatarGroup.BodyBundle)))
        {
            FarAvatarGroup crowd = new SceneObject("FarAvatarGroup", root).AddComponent<FarAvatarGroup>();
            if (Safely.Run(() => crowd.Setup(controller.BootData.VirtualLiveSettingData))) farAvatarGroup = crowd;
            else crowd.SceneObject.DestroyImmediate(); // Whoever sings does so without them.
        }

        RelayoutStage(controller.BootData.StageModelDataList is [{ } first, ..] ? first.StageInfo.Id : FirstStage);
        root.SetLayer(LayerID.LivePV);
    }

    public void OnExit()
    {
        NavMeshAgent.Ground = null;
        NavMeshAgent.HeightAt = static _ => 0;
    }

    /// <summary>Every hall has its own ground, and places for its crowd. A hall without any is empty.</summary>
    public void RelayoutStage(int stageId)
    {
        if (currentStageId == stageId) return;
        currentStageId = stageId;
        NavMeshAgent.Ground = HallPlan.Floor;
        NavMeshAgent.HeightAt = static at => HallPlan.Ground(-at.Y);
        PlaceMyPlayer();
        if (farAvatarGroup is null) return;
        farAvatarGroup.InitializeFarAvatars();
        string name = stageId.ToString("0000", CultureInfo.InvariantCulture);
        if (Resources.Load<TextAsset>($"OnDemand/avatar_map/{name}") is not { } text)
        {
            LogUtility.LogError("There is no place for the crowd of the stage {0}", name);
            return;
        }

        AvatarMap map = AvatarMap.Read(text.Text);
        for (int i = 0; i < map.AvatarPositions.Length; i++) farAvatarGroup.Relayout(map.AvatarPositions[i], map.CenterPosition, i);
    }

    /// <summary>Before each part everybody has their own lights again: what one sees of it does not depend on what was before.</summary>
    /// <param name="late">Milliseconds since it began.</param>
    public void Refresh(long late)
    {
        ShowAt(controller.CurrentLiveElapsedTime);
        farAvatarGroup?.Refresh(late / 1000f);
    }

    /// <summary>Once a frame, also while one part gives way to the next.</summary>
    /// <param name="elapsed">Milliseconds of the evening.</param>
    public void ShowAt(long elapsed) => farAvatarGroup?.ShowAt(elapsed / 1000.0);

    /// <summary>An unknown movement is passed over.</summary>
    /// <inheritdoc cref="FarAvatarGroup.ChangeMotion"/>
    public void ChangeOtherAvatarMotion(MasterAvatarMotion? motion, float late)
    {
        if (motion is not null) farAvatarGroup?.ChangeMotion(motion, 0, late);
    }

    /// <summary>The crowd's lights, and those of visitors who have not chosen any themselves.</summary>
    /// <inheritdoc cref="FarAvatarGroup.ChangePenlightColor"/>
    public void ChangeOtherPenlightColor(int colorId, float start, float end, float offset, float late)
    {
        PenlightColorData color = colors.GetValueOrDefault(colorId, PenlightColorData.OffMode);
        farAvatarGroup?.ChangePenlightColor(color, start, end, offset, late);
        foreach (IVirtualLivePlayer player in controller.PlayerManager.Players)
        {
            if (player is not { IsMine: false, Avatar: { } avatar, RoomPlayer: { } one } || choosers.Contains(player.UserId)) continue;
            float share = one.ActorNumber * GoldenRatio % 1;
            if (share < start || share > end) continue;
            avatar.LeftPenlight.ChangeColor(color);
            avatar.RightPenlight.ChangeColor(color);
        }
    }

    /// <summary>Somebody has chosen a light: theirs no longer follow the song.</summary>
    public void LeaveLights(string userId) => choosers.Add(userId);

    public void StartAdjustRhythm() => farAvatarGroup?.StartAdjustRhythm();

    public void EndAdjustRhythm() => farAvatarGroup?.EndAdjustRhythm();

    public void UpdateRhythm(in MusicScoreInfo info, AvatarEvent? it)
    {
        if (it is null || info.time <= 0) return;
        if (it.LoopBars <= 0) LogUtility.LogError("performanceEvent.LoopBarsが0以下になっています.");
        else farAvatarGroup?.UpdateRhythm(info, it);
    }

    /// <summary>The crowd jumps as high as anybody can.</summary>
    /// <inheritdoc cref="FarAvatarGroup.StartJumpMode"/>
    public void StartJumpMode(
        float maxHeight, float powerMin, float powerMax, float gravity, bool isInfinite, float cpuRandomTimeMin, float cpuRandomTimeMax, float autoJumpRandomness, float late) =>
        farAvatarGroup?.StartJumpMode(powerMax, gravity, cpuRandomTimeMin, cpuRandomTimeMax, autoJumpRandomness, late);

    public void FinishJumpMode() => farAvatarGroup?.FinishJumpMode();

    /// <summary>The crowd stands in the dark: what one sees of it are the edges that the stage draws, and the lights in its hands.</summary>
    public void UpdateView()
    {
        VirtualLiveCameraManager eyes = controller.VirtualLiveCameraManager;
        farAvatarGroup?.SetVisitors(controller.PlayerManager, eyes.CameraType == VirtualLiveCameraType.ThirdPerson ? eyes.TargetTransform?.Transform.Position : null);
        VelmoAmbientLight air = controller.stage.AmbientLight;
        float dark = 1 - 0.55f * Math.Clamp(air.Intensity, 0, 1);
        (light.Shade, light.Held, light.StageWay) = (new Color(0.72f, 0.76f, 0.6f), 0.7f + 0.3f * dark, new Vector3(0, -0.12f, -0.99f));
        (light.StageColor, light.StageStrength) = (Color.Lerp(air.AmbientColor, Color.White, 0.25f), air.GlowIntensity * 0.9f);
    }

    private void PlaceMyPlayer()
    {
        if (VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is not { } player) return;
        int seat = player.RoomPlayer is { } me ? MultiplayUtility.GetPlayerCustomProperties<int>(me, VirtualLivePlayerProperty.POSITION_INDEX) : 0;
        player.Transform.Position = HallPlan.PlaceOf(Math.Max(0, seat));
        player.CameraRoot.Follow();
        controller.VirtualLiveCameraManager.VirtualLiveCamera?.ResetCamera();
    }
}
