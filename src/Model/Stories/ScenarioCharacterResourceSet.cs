using System.Globalization;

namespace Velmo;

/// <summary>Somebody whom an episode needs, in the clothes that they wear there.</summary>
public struct ScenarioCharacterResourceSet
{
    public int Character2dId;

    /// <summary>Names the bundle of the model, and the model once it is loaded.</summary>
    public string CostumeType;

    public ScenarioCharacterResourceSet(int character2dId, string costumeType) => (Character2dId, CostumeType) = (character2dId, costumeType);

    public static string GetResourceKey(int characterId, string costumeType) => costumeType;

    public readonly string GetResourceKey() => CostumeType;

    /// <summary>For whom no clothes are named.</summary>
    public readonly string GetExceptionCostumeKey() => string.Create(CultureInfo.InvariantCulture, $"{Character2dId:D3}_casual");
}
