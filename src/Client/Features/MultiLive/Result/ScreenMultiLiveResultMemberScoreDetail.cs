/*
 * Shows the party's places side by side and then reveals who shone. Setup has to come before
 * StartScreen, which fills each cell with a member and the matching score. Reveal waits, widens
 * the places, shows the marks and the score button, and tells OnRevealed. SetFinalDisplay brings
 * about the same end state at once, without sound.
 */
using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Everybody with their score. The place of whoever shone grows, and the others make room.</summary>
public sealed class ScreenMultiLiveResultMemberScoreDetail : ScreenLiveResultBase
{
    private const float FirstPause = 0.1f, GrowTime = 0.25f;

    [Part] private readonly ScreenMultiLiveResultMemberScoreDetailPlayerCell[] playerCells = null!;
    [Part] private readonly RectTransform memberScoreButton = null!;
    private MultiLiveBootData live = null!;
    private UserMultiLiveClearResponse answer = null!;

    /// <summary>All has been told.</summary>
    public Action? OnRevealed { get; set; }

    /// <summary>Where a member's stamps are seen, by seats.</summary>
    public IReadOnlyList<RectTransform> StampRects => Array.ConvertAll(playerCells, static cell => cell.StampRect);

    public void Setup(MultiLiveBootData live, UserMultiLiveClearResponse answer) => (this.live, this.answer) = (live, answer);

    public void OnClickMemberScore()
    {
        MultiLiveMemberScoreDetailDialog? dialog = ScreenManager.Instance.Show1ButtonDialog<MultiLiveMemberScoreDetailDialog>();
        dialog?.Setup(live, answer);
    }

    public override void StartScreen()
    {
        for (int i = 0; i < playerCells.Length; i++)
        {
            // Cells and members share the seat index, so there must be at least as many members as
            // cells. The score is looked up by user id instead and may be null.
            MultiLivePartyMember member = live.MultiLivePartyInfo.Members![i];
            playerCells[i].Setup(member, MultiLiveScores.Find(answer, member.UserId));
        }

        memberScoreButton.LocalScale = Vector3.Zero;
        base.StartScreen();
    }

    public override void SetFinalDisplay()
    {
        base.SetFinalDisplay();
        MakeRoom(skip: true);
        foreach (ScreenMultiLiveResultMemberScoreDetailPlayerCell cell in playerCells) cell.ShowMark(isHeard: false);
        // Stops the button's growth if Reveal has begun it, so that the motion cannot overwrite
        // the final scale.
        Motion.KillAll(memberScoreButton);
        memberScoreButton.LocalScale = Vector3.One;
    }

    protected override IEnumerator Reveal()
    {
        yield return Wait.Seconds(FirstPause);
        MakeRoom(skip: false);
        yield return Wait.Seconds(GrowTime);
        foreach (ScreenMultiLiveResultMemberScoreDetailPlayerCell cell in playerCells) cell.ShowMark(isHeard: true);
        memberScoreButton.ScaleTo(1, GrowTime).With(Ease.OutBack).Named(memberScoreButton);
        OnRevealed?.Invoke();
    }

    /// <summary>Whoever stands left of the widest place goes left, the others right.</summary>
    private void MakeRoom(bool skip)
    {
        bool isRight = false;
        // The cells must be in order from left to right, since each learns whether one before it
        // has grown. If the third of five is wide, the first two get false and move left, the last
        // two get true and move right. The compound "or" does not short-circuit, so PlayWide runs
        // for the cells after the wide one too.
        foreach (ScreenMultiLiveResultMemberScoreDetailPlayerCell cell in playerCells) isRight |= cell.PlayWide(isRight, skip ? 0 : GrowTime);
    }
}
