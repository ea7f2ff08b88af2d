/*
 * Shows the points a character has gained and closes by itself once they are counted. Setup starts
 * the count with Finish as its callback. A tap during the count jumps to the final total and
 * closes after a wait; a tap when nothing is counting closes at once.
 */
namespace Velmo;

/// <summary>What a character has gained for their rank. A tap skips the counting.</summary>
public sealed class CharacterRankExpRewardDialog : Common1ButtonDialog
{
    private const int WaitAfterSkip = 2000;

    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    [Part] private readonly CustomText characterNameText = null!;
    [Part] private readonly CharacterRankExpLayout expLayout = null!;
    [Part] private readonly CustomText addExpText = null!;
    private int endTotalExp;
    private bool finished;

    public void Setup(int characterId, int startTotalExp, int endTotalExp)
    {
        this.endTotalExp = endTotalExp;
        characterIcon.Setup(characterId, UIPartsCharacterIcon.Size.L);
        characterNameText.Content = MasterDataManager.Instance.GetMasterGameCharacter(characterId)?.FullName ?? "";
        addExpText.SetWordingText("WORD_CHARACTER_RANK_EXP_PLUS", endTotalExp - startTotalExp);
        expLayout.Play(startTotalExp, endTotalExp, Finish);
    }

    public void OnClickScreen()
    {
        if (!expLayout.IsPlay())
        {
            Finish();
            return;
        }

        // The stopped count is not relied on to call Finish, so FinishLater closes the dialog
        // instead.
        expLayout.Stop();
        expLayout.Setup(endTotalExp);
        FinishLater().Forget();
    }

    public void Finish()
    {
        // The count, a tap and the delayed close can all arrive here. Only the first one presses
        // OK, and none does once the dialog is gone.
        if (finished || !this.IsAlive()) return;
        finished = true;
        OnClickOK();
    }

    private async Task FinishLater()
    {
        await Frames.Delay(WaitAfterSkip);
        Finish();
    }
}
