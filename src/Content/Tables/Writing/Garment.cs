using Velmo.Content.Drawing;

namespace Velmo.Content;

/// <summary>A head or a body part of a costume in one colour, for one person: all that its rows say.</summary>
internal sealed record Garment
{
    /// <summary>Players keep what they own by it.</summary>
    public required int Id { get; init; }

    /// <summary>The parts and colours of one design share it; no two people do.</summary>
    public required int Group { get; init; }

    public required Traits Person { get; init; }

    public required string Part { get; init; }

    public required string Name { get; init; }

    public required string Picture { get; init; }

    /// <summary>The model's folder below those of all heads or all bodies.</summary>
    public required string Model { get; init; }

    /// <summary>What it wears on the head, or none.</summary>
    public string? Worn { get; init; }

    /// <summary>From 0. The first one is that of the model itself.</summary>
    public int Colour { get; init; }

    public string ColourName { get; init; } = "First colour";

    public bool IsForAll { get; init; } = true;

    public string Rarity { get; init; } = MasterCostume3D.RARITY_NORMAL;

    public string WayToGet { get; init; } = "";

    public string Designer { get; init; } = "";

    /// <summary>Where it can be worn.</summary>
    public required IEnumerable<string> Units { get; init; }

    public MasterCostume3D ToCostume() => new()
    {
        id = Id, seq = Id, costume3dGroupId = Group, characterId = Person.Id, partType = Part, name = Name, colorId = Colour + 1, colorName = ColourName,
        costume3dType = IsForAll ? MasterCostume3D.COSTUME3D_TYPE_DEFAULT : MasterCostume3D.COSTUME3D_TYPE_NORMAL,
        costume3dRarity = Rarity, howToObtain = WayToGet, flavorText = "", assetbundleName = Picture, designer = Designer,
    };

    public IEnumerable<MasterCostume3DModel> ToModels() => Units.Select(unit => new MasterCostume3DModel
    {
        id = ModelIn(unit), costume3dId = Id, unit = unit, assetbundleName = Model, colorAssetbundleName = Colour == 0 ? "" : FormattableString.Invariant($"{Colour + 1:0000}"),
    });

    public IEnumerable<MasterCostume3DModelOptional> ToOptionals() => Worn is null ? [] : Units.Select(unit => new MasterCostume3DModelOptional
    {
        id = ModelIn(unit), costume3dModelId = ModelIn(unit), part = "Head", assetbundleName = Worn,
    });

    private int ModelIn(string unit) => (Id * 10) + (int)Enum.Parse<UnitType>(unit);
}
