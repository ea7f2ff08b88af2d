/*
 * Writes song 5 and user -1, whom PartyPage seats second, into the room's properties, and lets the
 * base class open the screen 0.3 seconds later.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Some are ready, some are not.</summary>
public sealed class MultiLiveFinalConfirmationPage() : PartyPage(MenuScreenType.MultiLiveFinalConfirmation)
{
    protected override void OnPartyReady()
    {
        MultiplayManager.Instance.CurrentRoom!.SetCustomProperties(new PropertyTable
        {
            [MultiLiveRoomProperty.MUSIC_ID] = 5, [MultiLiveRoomProperty.SHUFFLE_CHOSEN_USER_ID] = "-1",
        });
        SystemUtility.DelayCall(this, base.OnPartyReady, 0.3f);
    }
}
