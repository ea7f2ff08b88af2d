/*
 * Draws one ranking entry with name, score, rank, card and up to three honours, and opens that
 * user's profile on a tap. Setup overwrites, empties or hides what an earlier entry left, so a
 * cell can be used again. The click handler is added once in OnCreated and reads the ranking field
 * at the time of the tap, so it follows the latest Setup. IsOnPodium has to be set before Setup,
 * which reads it to choose how the card looks.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Somebody on the board. A tap opens their profile.</summary>
public sealed class CheerRankingUserCell : ListViewItem
{
    private const int LastRank = 10;

    [Part] private readonly CustomButton button = null!;
    [Part] private readonly UIPartsCardThumbnail cardThumbnail = null!;
    [Part] private readonly CustomText userNameText = null!;
    [Part] private readonly CustomText scoreText = null!;
    [Part] private readonly CustomText rankText = null!;
    [Part] private readonly SceneObject mainHonorRoot = null!;
    [Part] private readonly SceneObject? sub1HonorRoot = null;
    [Part] private readonly SceneObject? sub2HonorRoot = null;
    private UserRanking ranking = null!;

    public bool IsOnPodium { get; set; }

    public void Setup(UserRanking ranking)
    {
        this.ranking = ranking;
        userNameText.Content = VisitorText.NameOf(ranking.name);
        scoreText.Content = ranking.score.ToString("N0", CultureInfo.InvariantCulture);
        // Only ranks 1 to 10 are written: 10 shows its number, while 0 and 11 leave the text
        // empty.
        rankText.Content = ranking.rank is > 0 and <= LastRank ? ranking.rank.ToString(CultureInfo.InvariantCulture) : "";
        cardThumbnail.SceneObject.SetActive(ranking.userCard is not null);
        if (ranking.userCard is not null) cardThumbnail.Setup(new CardThumbnailViewDataBase(ranking.userCard));
        if (!IsOnPodium) cardThumbnail.ShowStarsAlone(); // Numbers would be too small to be read in the list.
        // Without a profile the ids and levels are null, and Show still clears each place of the
        // former user's honours.
        UserProfile? profile = ranking.userProfile;
        Show(mainHonorRoot, HonorSlot.main, profile?.honorId1, profile?.honorLevel1);
        Show(sub1HonorRoot, HonorSlot.sub1, profile?.honorId2, profile?.honorLevel2);
        Show(sub2HonorRoot, HonorSlot.sub2, profile?.honorId3, profile?.honorLevel3);
    }

    protected override void OnCreated()
    {
        cardThumbnail.Interactable = false;
        button.OnClick.Add(() =>
        {
            // The user id has to be in place before the push, so that the profile screen can find
            // whose profile to open.
            ScreenManager.Instance.BootArgObject = ranking.userId;
            ScreenManager.Instance.PushUIScreen(MenuScreenType.OtherProfile);
        });
    }

    /// <summary>An empty place stays free.</summary>
    private static void Show(SceneObject? root, HonorSlot slot, int? id, int? level)
    {
        // The two sub places are optional in a cell; the main one is not.
        if (root is null) return;
        // Clearing comes before the lookup, so a place whose honour is not found ends up empty
        // instead of keeping the old image.
        GameObjectUtility.DestroyInTransform(root.Transform);
        if (MasterDataManager.Instance.GetMasterHonor(id ?? 0) is { } honor) HonorUtility.CreateHonorImage(honor, level ?? 0, slot, root, UIPartsHonorImage.Size.S, emitEffect: false);
    }
}
