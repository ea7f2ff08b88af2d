/*
 * Turns a choice of singer and costumes into a wish that the base class serves.
 * SetupCurrentEquipCostume and ChangeConstumeParts replace modelBuildData and call StartDownload;
 * the base then asks GetDownloadBundles what to load and, once all of it is there, has
 * OnSuccessDownload pass the data to the studio. Initialize must come first: it clears the data,
 * and a wish without a living studio is dropped.
 */
namespace Velmo;

/// <summary>Shows a singer in any clothes.</summary>
public sealed class UIParts3DCharacterViewer : UIParts3DViewerBase
{
    private LiveCharacterModelData? modelBuildData;

    /// <summary>Runs whenever a new model stands there, before anybody sees it: say what it does.</summary>
    public Action<CharacterModelRenderStudio>? OnChangeModel { get; set; }

    /// <inheritdoc cref="CharacterModelRenderStudio.CameraOffsetPosition"/>
    public float CameraOffsetPosition { get; set; }

    /// <summary>
    /// None before Initialize and after Destroy: motions and voices asked for then are dropped, and
    /// the voice callback does not run.
    /// </summary>
    private CharacterModelRenderStudio? CharacterStudio => Studio.OrNone() as CharacterModelRenderStudio;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void SetupCurrentEquipCostume(int characterId, string? unitType, int bodyLiveCostumeId, int headLiveCostumeId)
    {
        modelBuildData = new LiveCharacterModelData(characterId, unitType, bodyLiveCostumeId, headLiveCostumeId, isSameHeight: true);
        StartDownload();
    }

    /// <summary>Puts on what is not worn yet.</summary>
    public void ChangeConstumeParts(UnitType unitType, MasterCostume3D costume3D) => ChangeConstumeParts(unitType, costume3D, null);

    /// <inheritdoc cref="ChangeConstumeParts(UnitType, MasterCostume3D)"/>
    public void ChangeConstumeParts(UnitType unitType, MasterCostume3D? headCostume, MasterCostume3D? bodyCostume)
    {
        LiveCharacterModelData? before = modelBuildData;
        // Both slots are treated alike, and the second costume builds on the result of the first,
        // so two of them make one wish.
        foreach (MasterCostume3D? costume in (ReadOnlySpan<MasterCostume3D?>)[headCostume, bodyCostume])
        {
            if (costume is null) continue;
            if (Master.GetMasterCostume3DModel(costume.id, unitType.ToString()) is { } model) modelBuildData = modelBuildData?.In(costume, model);
            else LogUtility.LogError("There is no model of costume {0} for {1}", costume.id, unitType);
        }

        // With no singer set up the data stays null, and the call ends here without sound or
        // download.
        if (modelBuildData == before) return;
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_CHANGE_COSTUME);
        StartDownload();
    }

    /// <inheritdoc cref="CharacterModelRenderStudio.PlayMotion"/>
    public void PlayMotion(MasterGameCharacterUnit character, Model3dMotionType motionType, bool resetSpringBone) =>
        CharacterStudio?.PlayMotion(character, motionType, resetSpringBone);

    /// <inheritdoc cref="CharacterModelRenderStudio.PlaySystemVoice"/>
    public void PlaySystemVoice(MasterGameCharacter character, string unit, string prefix, int no, Action? callback) =>
        CharacterStudio?.PlaySystemVoice(character, unit, prefix, no, callback);

    protected override ModelRenderStudioBase InitializeStudio()
    {
        modelBuildData = null;
        var studio = Templates.Create<CharacterModelRenderStudio>();
        // Initialize builds the camera setting from this once; a later value would not move the
        // camera.
        studio.CameraOffsetPosition = CameraOffsetPosition;
        studio.Initialize();
        return studio;
    }

    protected override IEnumerable<string> GetDownloadBundles() => modelBuildData!.GetAssetBundleNames();

    protected override void OnSuccessDownload(Action<bool> onFinished)
    {
        CharacterModelRenderStudio studio = CharacterStudio!;
        studio.ChangeModel(modelBuildData!, Stand, () => onFinished(false));

        void Stand()
        {
            // The new model is in place and the picture still held, so a motion asked for here
            // goes to it. Only onFinished lets the base show the first one.
            OnChangeModel?.Invoke(studio);
            onFinished(true);
        }
    }
}
