/*
 * Builds a party of five named members and shows the waiting dialog as if only the one at index 0
 * had finished loading.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>All but one are still loading.</summary>
public sealed class MultiLiveWaitingDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        var party = new MultiLivePartyInfo();
        party.Reset();
        string[] names = ["Mika", "Sanna of the Lighthouse", "りんご飴", "Tomas", "W. W. W. Wellington"];
        for (int i = 0; i < names.Length; i++) (party.Members![i].UserId, party.Members[i].UserName) = ($"{i}", names[i]);
        // The party is stored in UserDataManager before the dialog opens, because the page does
        // not hand it to the dialog directly.
        UserDataManager.Instance.MultiLiveBootData = new MultiLiveBootData(party, 1, "expert", 1, 1, [], MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN);
        // Indexes 1 to 4 count as awaited.
        manager.Show1ButtonDialog<MultiLiveWaitingDialog>()!.IsAwaited = static member => member.Index > 0;
    }
}
