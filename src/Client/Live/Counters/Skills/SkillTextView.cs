namespace Velmo;

/// <summary>
/// Says whose skill fires: a notice with the card, what it does and its level. It stays for 1.7 seconds; a new one takes its place.
/// </summary>
public sealed class SkillTextView : Component
{
    private const float Duration = 0.2f, StaySeconds = 1.5f, SlideWay = 0.2f, ThumbnailSize = 0.88f;

    [Part] private readonly SpriteRenderer baseRenderer = null!, textRenderer = null!, levelRenderer = null!;
    [Part] private readonly SpriteRenderer frameRenderer = null!, thumbnailRenderer = null!;

    private readonly Dictionary<int, Sprite> thumbnailDict = [];
    private readonly Dictionary<int, LiveDeckMember> memberDict = [];
    private readonly List<SpriteRenderer> spriteRenderers = [];
    private LiveBootDataBase bootData = null!;
    private Tween[] tweens = [];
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
        spriteRenderers.Clear();
        SceneObject.GetComponentsInChildren(spriteRenderers, includeInactive: true);
        tweens =
        [
            new TweenFloat(0, 1, Duration, Fade),
            new TweenFloat(SlideWay, 0, Duration, Slide),
            new TweenFloat(1, 0, Duration, Fade, StaySeconds),
            new TweenFloat(0, -SlideWay, Duration, Slide, StaySeconds),
            new DelayCall(Duration + StaySeconds, Hide),
        ];
        Clear();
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
        baseRenderer.Sprite = Pick(BaseSprites, (int)skillData.Type);
        textRenderer.Sprite = Pick(TextSprites, (int)skillData.Type);
        levelRenderer.Sprite = Pick(LevelSprites, skillData.Level - 1);
        Transform.SetShown(true);
        foreach (Tween tween in tweens) tween.Start();
        // Those that take it away have shown their start values as well.
        Fade(0);
        Slide(SlideWay);
        if (hasSound) SoundManager.Instance.PlayIngameSEOneShot(LiveSoundDefine.SE_LIVE_SKILL);
    }

    public void Clear()
    {
        foreach (Tween tween in tweens) tween.Kill();
        Fade(0);
        Slide(SlideWay);
        Hide();
    }

    private static Sprite Pick(Sprite[] sprites, int index) => sprites[Math.Clamp(index, 0, sprites.Length - 1)];

    private void Fade(float alpha)
    {
        foreach (SpriteRenderer sprite in spriteRenderers) sprite.Color = sprite.Color.WithAlpha(alpha);
    }

    private void Slide(float x) => baseRenderer.Transform.LocalPosition = baseRenderer.Transform.LocalPosition with { X = x };

    private void Hide() => Transform.SetShown(false);
}
