/*
 * Keeps the look wished for in modelBuildData and has the studio rebuild the avatar whenever that
 * look changes. SetupCurrentAvatar sets the first look, and until then the Change methods do
 * nothing. Each of them edits a copy, stores it and starts a download, for which
 * GetDownloadBundles names the bundles. OnSuccessDownload then hands the stored look to the
 * studio.
 */
using Kt;

namespace Velmo;

/// <summary>Shows an avatar in whatever it has on.</summary>
public sealed class UIParts3DAvatarViewer : UIParts3DViewerBase
{
    private AvatarModelData? modelBuildData;

    /// <summary>Runs whenever the avatar stands there as it was wished for.</summary>
    public Action<AvatarModelRenderStudio>? OnChangeModel { get; set; }

    private AvatarModelRenderStudio? AvatarStudio => Studio.OrNone() as AvatarModelRenderStudio;

    public void SetupCurrentAvatar(UserAvatar userAvatar, int penlightId) => SetupCurrentAvatar(new AvatarModelData(userAvatar, penlightId));

    /// <summary>What it has on already is not put on again, unless that has failed.</summary>
    public void SetupCurrentAvatar(AvatarModelData modelData)
    {
        // After an error the same look goes through, so asking for it again serves as a retry.
        if (modelBuildData?.CheckSameData(modelData) == true && CurrentStatus != ViewerStatus.Error) return;
        modelBuildData = modelData;
        StartDownload();
    }

    /// <summary>Takes off a whole look, if there is one. None takes off the clothes.</summary>
    public void ChangeConstume(MasterAvatarCostume? costume) => Change(data => (data.MasterAvatarCostume, data.MasterAvatarCoordinate) = (costume, null), turns: true);

    /// <inheritdoc cref="ChangeConstume"/>
    public void ChangeAccessory(MasterAvatarAccessory? accessory) => Change(data => (data.MasterAvatarAccessory, data.MasterAvatarCoordinate) = (accessory, null));

    /// <summary>
    /// Clothes and accessories stay in the data beneath a whole look, whereas choosing either of
    /// those clears the whole look.
    /// </summary>
    public void ChangeCoordinate(MasterAvatarCoordinate? coordinate) => Change(data => data.MasterAvatarCoordinate = coordinate, turns: true);

    /// <summary>
    /// None keeps the present colour, because an avatar can go without clothes but not without
    /// skin.
    /// </summary>
    public void ChangeSkinColor(MasterAvatarSkinColor? skinColor) => Change(data => data.MasterAvatarSkinColor = skinColor ?? data.MasterAvatarSkinColor);

    public void ChangePenlight(MasterPenlight? penlight) => Change(data => data.MasterPenlight = penlight ?? data.MasterPenlight);

    public void PlayMotion(MasterAvatarMotion? motion, float fadeTime, PlayableAnimatorLoopType loopType)
    {
        if (motion is not null) AvatarStudio?.PlayMotion(motion, fadeTime, loopType);
    }

    public void PlayIdle() => AvatarStudio?.PlayIdle();

    protected override ModelRenderStudioBase InitializeStudio()
    {
        // A new studio shows nobody yet. If the old look were kept, SetupCurrentAvatar would take
        // the same one for already worn and return early.
        modelBuildData = null;
        var studio = Templates.Create<AvatarModelRenderStudio>();
        studio.Initialize();
        return studio;
    }

    protected override IEnumerable<string> GetDownloadBundles() => modelBuildData!.GetAssetBundleNames();

    protected override async void OnSuccessDownload(Action<bool> onFinished)
    {
        AvatarModelRenderStudio studio = AvatarStudio!;
        // The field is read only now, so the studio gets the look that is current when the
        // download ends.
        bool stands = await studio.ChangeModel(modelBuildData!);
        if (stands) Safely.Run(() => OnChangeModel?.Invoke(studio));
        onFinished(stands);
    }

    /// <param name="turns">The best of it is on the back.</param>
    private void Change(Action<AvatarModelData> change, bool turns = false)
    {
        if (modelBuildData is not { } before) return;
        // The change goes into a copy so that the look before it stays intact for the comparison
        // below.
        AvatarModelData after = before.Copy();
        change(after);
        // A choice that alters nothing, such as a skin colour of none, ends here without sound,
        // turn or download.
        if (after.CheckSameData(before)) return;
        modelBuildData = after;
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_CHANGE_COSTUME);
        if (turns) AvatarStudio?.TurnAround();
        StartDownload();
    }
}
