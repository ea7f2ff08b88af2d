namespace Velmo;

/// <summary>Who stands at one place of the stage when a party plays.</summary>
public sealed class MultiLiveFormationData
{
    /// <summary>Dances for whom this game does not know.</summary>
    private const int AnyCharacter = 1;

    /// <summary>The player who brought them.</summary>
    public string UserId { get; set; } = "";

    public int CharacterId { get; set; }

    public UnitType Unit { get; set; }

    public int HeadCostumeId { get; set; }

    public int BodyCostumeId { get; set; }

    internal LiveCharacterModelData CreateDancer()
    {
        var dancer = new LiveCharacterModelData(CharacterId, Unit.ToString(), BodyCostumeId, HeadCostumeId, isSameHeight: false);
        return dancer is { Character: not null, BodyCostumeModel: not null, HeadCostumeModel: not null }
            ? dancer : new LiveCharacterModelData(dancer.Character?.id ?? AnyCharacter, cardId: 0);
    }
}
