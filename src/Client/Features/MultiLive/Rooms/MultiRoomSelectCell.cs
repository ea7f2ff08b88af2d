/*
 * Shows one lobby and hands it to the given callback when clicked. Setup picks the description by
 * the lobby's matching logic: a random lobby is always open, while one by power compares the main
 * deck's total power with what the lobby asks for. ShowLock then switches the button and the open
 * and locked parts together.
 */
namespace Velmo;

/// <summary>A lobby as a ferry ticket. Who is not strong enough for it yet sees how much is missing.</summary>
public sealed class MultiRoomSelectCell : Component
{
    [Part] private readonly CustomText roomNameText = null!;
    [Part] private readonly CustomText roomDescriptionText = null!;
    [Part] private readonly UITextureLoader roomPanel = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly CustomText totalPowerRoomUnlockConditonText = null!;
    [Part] private readonly UIPartsGauge powerGauge = null!;
    [Part] private readonly SceneObject[] openObject = null!;
    [Part] private readonly SceneObject[] lockObject = null!;
    /// <summary>
    /// Null until Setup has run; a click before that does nothing.
    /// </summary>
    private MasterMultiLiveLobby? master;
    private Action<MasterMultiLiveLobby>? onClick;

    public void Setup(MasterMultiLiveLobby lobby, Action<MasterMultiLiveLobby> onClick)
    {
        (master, this.onClick) = (lobby, onClick);
        roomNameText.Content = lobby.name ?? "";
        roomPanel.Load(AssetBundleNames.GetMultiRoomBundleName(lobby.assetbundleName), "panel");
        switch (lobby.matchingLogic)
        {
            case MasterMultiLiveLobby.MATCHING_LOGIC_RANDOM:
                roomDescriptionText.SetWordingText("MSG_RANDOM_ROOM_DESCRIPTION");
                ShowLock(false);
                break;
            case MasterMultiLiveLobby.MATCHING_LOGIC_POWER:
                roomDescriptionText.SetWordingText("MSG_VETERAN_ROOM_DESCRIPTION");
                ShowPower(DeckUtility.GetMainDeckTotalPower(includeBuff: true), lobby.totalPower);
                break;
            // An unknown logic is logged, and description and lock stay as they were.
            default: LogUtility.LogError("不明なマッチングロジック種別. id.{0} matchingLogic.{1}", lobby.id, lobby.matchingLogic); break;
        }
    }

    public void OnClick()
    {
        if (master is not null) onClick?.Invoke(master);
    }

    private void ShowPower(int power, int needed)
    {
        // Reaching the needed power exactly is enough: with 1000 needed, 999 is locked and 1000 is
        // open.
        ShowLock(power < needed);
        totalPowerRoomUnlockConditonText.SetWordingText("MSG_UNLOCK_WITH_OVER_TOTAL_POWER", needed, ColorUtility.FONT_COLOR_CODE_PINK2, power);
        powerGauge.Setup(power, needed);
    }

    private void ShowLock(bool isLocked)
    {
        // Button and pictures change together, so a ticket that looks locked cannot be clicked
        // either.
        button.Enabled = !isLocked;
        foreach (SceneObject it in openObject) it.SetActive(!isLocked);
        foreach (SceneObject it in lockObject) it.SetActive(isLocked);
    }
}
