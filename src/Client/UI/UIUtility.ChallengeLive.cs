/*
 * Turns the user's new release conditions into unlock notices, which the dialog method has Play
 * show one after another. Listing them also changes the user's data: conditions that matched
 * something are taken out, so a second call does not tell them again.
 */
namespace Velmo;

public static partial class UIUtility
{
    /// <summary>Tells which characters, and which places in their decks, are open for challenge lives now.</summary>
    public static void ShowNewReleaseConditionDialog(Action? onFinished) => Play(ListNewChallenges, onFinished);

    /// <summary>Takes note of what is told; conditions that mean nothing here wait for others.</summary>
    internal static List<Notice> ListNewChallenges()
    {
        UserDataManager user = UserDataManager.Instance;
        MasterDataManager master = MasterDataManager.Instance;
        if (user.newReleaseConditions is not { } conditions) return [];

        List<int> characters = [], supported = [];
        user.newReleaseConditions = Array.FindAll(conditions, condition =>
        {
            // Compared after the search to see whether this condition added anything: 3 before and
            // 3 after keeps it in the user's data, 3 and then 4 drops it.
            int before = characters.Count + supported.Count;
            foreach (MasterChallengeLiveCharacter character in master.GetMasterChallengeLiveCharacterMap()?.Values.ToArray() ?? [])
            {
                if (character.releaseConditionId == condition.releaseConditionId) characters.Add(character.characterId);
                foreach (MasterChallengeLiveDeck deck in master.GetMasterChallengeLiveDecks(character.characterId) ?? [])
                    if (deck.releaseConditionId == condition.releaseConditionId) supported.Add(deck.characterId);
            }

            return characters.Count + supported.Count == before;
        });
        // Supported ids are made distinct, as the same character may stand in the decks of several
        // others.
        return
        [
            .. characters.Select(static id => Unlocked(id, unlockSupportMember: false)),
            .. supported.Distinct().Select(static id => Unlocked(id, unlockSupportMember: true)),
        ];
    }

    private static Notice Unlocked(int characterId, bool unlockSupportMember) =>
        new(DialogType.ChallengeLiveUnlockDialog, (characterId, unlockSupportMember));
}
