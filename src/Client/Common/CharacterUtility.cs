namespace Velmo;

/// <summary>The voices of characters that speak outside of songs and stories.</summary>
public static class CharacterUtility
{
    public const string SYSTEM_VOICE_PREFIX_PRACTICE = "practice";
    public const string SYSTEM_VOICE_PREFIX_TRAINING = "training";
    public const string SYSTEM_VOICE_PREFIX_LIVE_RESULT = "result";

    /// <summary>Whether the character's models may be shown mirrored.</summary>
    public static bool IsEnabledFlipDisplay(int characterId) =>
        MasterDataManager.Instance.GetMasterGameCharacter(characterId)?.UnitType != UnitType.vokari;

    /// <summary>The small figure of somebody in these clothes. Who must not be mirrored may have one of their own that looks to the right.</summary>
    public static string GetSkeletonName(MasterCostume2D costume, CharacterDirection direction)
    {
        string name = costume.spineAssetbundleName ?? "", toTheRight = name + "_r";
        return direction == CharacterDirection.Right && AssetBundleManager.Instance.ExistsBundleFile("area_sd/" + toTheRight)
            && !IsEnabledFlipDisplay(MasterDataManager.Instance.GetMasterCharacter2D(costume.character2dId)?.characterId ?? 0) ? toTheRight : name;
    }

    /// <summary>When the player has no system voices, nothing sounds and <paramref name="onFinished"/> is called at once.</summary>
    /// <param name="onPlay">Gets what measures the voice.</param>
    public static void PlaySystemVoice(
        MasterGameCharacter character, string unit, string prefix, int no, Action? onFinished, Action<AudioAnalyzer>? onPlay = null)
    {
        if (!ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice)
        {
            onFinished?.Invoke();
            return;
        }

        SoundManager.Instance.PlayVoice(GetSystemVoiceName(character, unit, prefix, no), 1, onPlay, onFinished);
    }

    /// <summary>The cue of a line. Guests of all units have their own in each.</summary>
    public static string GetSystemVoiceName(MasterGameCharacter character, string unit, string prefix, int no)
    {
        if (unit == UnitNames.None) unit = UnitNames.Vokari;
        return character.SupportUnitType == SupportUnitType.full ? $"system_{prefix}_{character.id:D3}_{unit}_{no:D3}" : $"system_{prefix}_{character.id:D3}_{no:D3}";
    }

    /// <summary>The name of the loaded bundle; empty when the player has no system voices or there is none.</summary>
    public static string LoadSystemVoice(MasterGameCharacter character, MasterCard card)
    {
        if (!ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice) return "";
        string bundleName = "";
        try
        {
            bool isGuest = character.SupportUnitType == SupportUnitType.full && card.supportUnit != UnitNames.None;
            string? unit = isGuest ? card.supportUnit : character.unit;
            MasterCharacter2D model = MasterDataManager.Instance
                .GetMasterCharacter2D(MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, character.id, unit)
                ?? throw new KeyNotFoundException($"Character {character.id} has no model of the unit {unit}");
            bundleName = "sound/system/voice/" + model.assetName;
            SoundManager.Instance.LoadSoundBundle(bundleName);
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
        }

        return bundleName;
    }
}
