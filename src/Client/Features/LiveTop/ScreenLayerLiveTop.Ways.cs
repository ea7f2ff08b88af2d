namespace Velmo;

/// <summary>A sign is of no use as long as what it leads to has not been written, or is not open yet.</summary>
public sealed partial class ScreenLayerLiveTop
{
    [Part] private readonly CustomButton multiLiveButton = null!;
    [Part] private readonly CustomButton challengeLiveButton = null!;
    [Part] private readonly SceneObject challengeLiveLock = null!;

    public void OnClickLockedChallengeLive() => FacilityUtility.ShowReleaseCondition(MasterFacility.FACILITY_TYPE_CHALLENGE_LIVE);

    private void GreyOutWhatIsMissing()
    {
        multiLiveButton.Enabled = Manager.ExistsScreen(MenuScreenType.MultiRoomSelect);
    }

    /// <summary>Challenges wait until the player has come far enough.</summary>
    private void ShowLock()
    {
        bool isOpen = FacilityUtility.CheckReleased(MasterFacility.FACILITY_TYPE_CHALLENGE_LIVE);
        challengeLiveButton.SceneObject.SetActive(isOpen);
        challengeLiveLock.SetActive(!isOpen);
    }
}
