/*
 * Tells the player that a room is being sought, and shows the main deck's total power in a higher
 * window if the lobby matches by power.
 */
namespace Velmo;

/// <summary>The player waits for a room. The button gives up.</summary>
public sealed class MultiLiveMatchingDialog : Common1ButtonDialog
{
    private const float Width = 1120, Height = 512, HeightWithPower = 652;

    [Part] private readonly SceneObject deckTotalPowerRoot = null!;
    [Part] private readonly CustomText deckTotalPowerValueText = null!;

    /// <param name="matchingLogic">One of those in <see cref="MasterMultiLiveLobby"/>.</param>
    public void Setup(string? matchingLogic)
    {
        // Any other logic, null included, gets the plain text and the lower window;
        // PrivateRoomJoinDialog relies on this by passing the random one.
        bool isByPower = matchingLogic == MasterMultiLiveLobby.MATCHING_LOGIC_POWER;
        MessageBodyText!.SetWordingText(isByPower ? "MSG_MATCHING_TOTALPOWER_NOW_DESCRIPTION" : "MSG_MATCHING_NOW_DESCRIPTION");
        deckTotalPowerRoot.SetActive(isByPower);
        if (isByPower) deckTotalPowerValueText.Content = $"{DeckUtility.GetMainDeckTotalPower(includeBuff: true):N0}";
        ChangeWindowSize(Width, isByPower ? HeightWithPower : Height, 0, 0);
    }
}
