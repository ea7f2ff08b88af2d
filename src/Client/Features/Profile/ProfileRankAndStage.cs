namespace Velmo;

/// <summary>How far a player has brought one character: the rank, or the stage of the challenge live.</summary>
public sealed class ProfileRankAndStage : Component
{
    private static readonly Color RankColor = Color.Parse("#44ddff"), StageColor = Color.Parse("#cceeee");

    [Part] private readonly UIPartsCharacterIcon icon = null!;
    [Part] private readonly CustomText num = null!;
    [Part] private readonly Graphic imageBase = null!;
    [Part] private readonly Graphic imageCircle = null!;

    public enum Mode
    {
        CharacterRank = 0,
        CharracgeStage = 1,
    }

    public int CharacterId { get; set; }

    /// <summary>An extra stage has no number of its own: it counts as the last ordinary one. Who has not begun stands at the first.</summary>
    public static int StageOf(int characterId, UserChallengeLiveSoloStage[]? stages) =>
        (stages ?? []).Where(stage => stage.characterId == characterId).MaxBy(static stage => stage.rank) is { } highest
            ? highest.rank - (highest.ChallengeLiveStageType == ChallengeLiveStageType.ex ? 1 : 0)
            : 1;

    public void Setup(int value, Mode mode)
    {
        imageBase.Color = imageCircle.Color = mode == Mode.CharacterRank ? RankColor : StageColor;
        num.Content = $"{value}";
    }

    protected override void OnCreated() => icon.CharacterId = CharacterId;
}
