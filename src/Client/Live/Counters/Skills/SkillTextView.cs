namespace Velmo;

/// <summary>Says whose skill fires: a notice with the card, what it does and its level.</summary>
public sealed class SkillTextView : SlidingNotice
{
    private const float ThumbnailSize = 0.88f;

    [Part] private readonly SpriteRenderer textRenderer = null!, levelRenderer = null!;
    [Part] private readonly SpriteRenderer frameRenderer = null!, thumbnailRenderer = null!;

    private readonly Dictionary<int, Sprite> thumbnailDict = [];
    private readonly Dictionary<int, LiveDeckMember> memberDict = [];
    private LiveBootDataBase bootData = null!;
    private bool hasSound;

    /// <summary>Frames for the rarities from 1 to 5.</summary>
    public Sprite[] RaritySprites { get; set; } = [];

    /// <summary>For the levels from 1 to 5.</summary>
    public Sprite[] LevelSprites { get; set; } = [];

    /// <summary>Plates, one for each <see cref="SkillSpriteType"/>.</summary>
    public Sprite[] BaseSprites { get; set; } = [];

    /// <summary>What a skill does, one for each <see cref="SkillSpriteType"/>.</summary>
    public Sprite[] TextSprites { get; set; } = [];

    public void Setup(LiveBootDataBase bootData)
    {
        this.bootData = bootData;
        thumbnailDict.Clear();
        memberDict.Clear();
        Setup();
    }

    /// <summary>A card without a picture gets its notice without one.</summary>
    public void Load()
    {
        hasSound = LiveSounds.Has(LiveSoundDefine.SE_LIVE_SKILL);
        foreach (LiveDeckMember member in (bootData.DeckData?.Members ?? []).OfType<LiveDeckMember>())
        {
            if (member.MasterCard is not { } card) continue;
            memberDict[card.id] = member;
            bool isTrained = member.UserCard?.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE;
            string file = AssetBundleNames.GetCardAssetBundleName(card.assetbundleName ?? "", isTrained);
            if (LiveAssets.LoadPicture(AssetBundleNames.GetCharacterThumbnailName(), file) is { } picture) thumbnailDict[card.id] = picture;
        }
    }

    public void Execute(SkillData skillData)
    {
        bool isMember = memberDict.TryGetValue(skillData.CardId, out LiveDeckMember? member);
        frameRenderer.Sprite = isMember ? Pick(RaritySprites, member!.MasterCard!.rarity - 1) : null;
        thumbnailRenderer.Sprite = thumbnailDict.GetValueOrDefault(skillData.CardId);
        thumbnailRenderer.Size = new Vector2(ThumbnailSize);
        Plate.Sprite = Pick(BaseSprites, (int)skillData.Type);
        textRenderer.Sprite = Pick(TextSprites, (int)skillData.Type);
        levelRenderer.Sprite = Pick(LevelSprites, skillData.Level - 1);
        Show();
        if (hasSound) SoundManager.Instance.PlayIngameSEOneShot(LiveSoundDefine.SE_LIVE_SKILL);
    }
}
