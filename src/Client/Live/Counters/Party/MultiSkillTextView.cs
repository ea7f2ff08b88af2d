namespace Velmo;

/// <summary>Says whose skill helps the party.</summary>
public sealed class MultiSkillTextView : BaseMultiTextView
{
    [Part] private readonly SpriteRenderer textRenderer = null!, levelRenderer = null!;

    private bool hasSound;

    /// <summary>For the levels from 1 to 5.</summary>
    public Sprite[] LevelSprites { get; set; } = [];

    /// <summary>Plates, one for each <see cref="SkillSpriteType"/>.</summary>
    public Sprite[] BaseSprites { get; set; } = [];

    /// <summary>What a skill does, one for each <see cref="SkillSpriteType"/>.</summary>
    public Sprite[] TextSprites { get; set; } = [];

    public override void Load()
    {
        base.Load();
        hasSound = LiveSounds.Has(LiveSoundDefine.SE_LIVE_SKILL);
    }

    public void Execute(SkillData skill)
    {
        Plate.Sprite = Pick(BaseSprites, (int)skill.Type);
        textRenderer.Sprite = Pick(TextSprites, (int)skill.Type);
        levelRenderer.Sprite = Pick(LevelSprites, skill.Level - 1);
        Show(skill.Index);
        if (hasSound) SoundManager.Instance.PlayIngameSEOneShot(LiveSoundDefine.SE_LIVE_SKILL);
    }
}
