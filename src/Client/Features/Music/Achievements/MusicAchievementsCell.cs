namespace Velmo;

/// <summary>Something to achieve with a song, covered until it is. A tap shows what one gets for it.</summary>
public sealed class MusicAchievementsCell : Component
{
    [Part] private readonly SceneObject rankImage = null!;
    [Part] private readonly SceneObject rankImageCovered = null!;
    [Part] private readonly CustomText scoreText = null!;
    [Part] private readonly LiveRewardEffect effect = null!;
    private int resourceBoxId;

    /// <summary>The letter of a score rank; none for a combo.</summary>
    public string Rank { get; set; } = "";

    public bool IsOpen { get; private set; }

    public string Text { set => scoreText.Content = value; }

    public void Setup(bool isOpen, int resourceBoxId)
    {
        (IsOpen, this.resourceBoxId) = (isOpen, resourceBoxId);
        scoreText.Color = isOpen ? ColorUtility.FONT_COLOR_PINK : ColorUtility.COLOR_NAVY;
        rankImage.SetActive(isOpen);
        rankImageCovered.SetActive(!isOpen);
        effect.SceneObject.SetActive(false);
    }

    public void PlayEffect() => effect.SceneObject.SetActive(true);

    /// <summary>To be bound to the cell.</summary>
    public void ClickCell()
    {
        MasterResourceBox? box = MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_MUSIC_ACHIEVEMENT, resourceBoxId);
        UserResource[] rewards = UserResource.Of(box) is { } reward ? [reward] : [];
        UIUtility.ShowRewardDialog(rewards, "MUSIC_ACHIEVEMENTS_REWARD", null, null);
    }

    protected override void OnCreated()
    {
        if (Rank.Length > 0) effect.SetUp(Rank);
    }
}
