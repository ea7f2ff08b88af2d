/*
 * Puts the song title in the heading and fills one column per seat, matching members and scores by
 * user id.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>All numbers of all members, side by side.</summary>
public sealed class MultiLiveMemberScoreDetailDialog : Common1ButtonDialog
{
    [Part] private readonly MultiLiveMemberScoreDetailDialogPlayerCell[] playerCells = null!;

    public void Setup(MultiLiveBootData live, UserMultiLiveClearResponse answer)
    {
        TitleText = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_MUSIC_MEMBER_SCORE"), live.MusicData?.Music?.title);
        for (int i = 0; i < playerCells.Length; i++)
        {
            // Cells and members share the seat number, so Members must be at least as long as
            // playerCells.
            MultiLivePartyMember member = live.MultiLivePartyInfo.Members![i];
            playerCells[i].Setup(member, MultiLiveScores.Find(answer, member.UserId));
        }
    }
}
