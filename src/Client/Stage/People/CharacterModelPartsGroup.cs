namespace Velmo;

/// <summary>All pieces of somebody's model, before <see cref="ModelUtility"/> puts them together.</summary>
public sealed class CharacterModelPartsGroup
{
    public CharacterModelParts Face { get; } = new();

    public CharacterModelParts Body { get; } = new();

    /// <summary>What is worn on the head, each with the bone that carries it in <see cref="LiveCharacterModelData.HeadCostumeOptionals"/>.</summary>
    public CharacterModelParts[] Optionals { get; set; } = [];
}
