using System.Globalization;

namespace Velmo;

/// <summary>What many screens say about songs.</summary>
public static class MusicUtility
{
    /// <summary>Who sings a version, such as "Mika Sato、Sanna Brook".</summary>
    /// <param name="addVo">Puts the names into a sentence.</param>
    public static string GetVocalInfoStr(MasterMusicVocal? masterVocal, bool addVo)
    {
        if (masterVocal?.characters is not { Length: > 0 } characters) return "";
        string names = string.Join('、', characters.OrderBy(static it => it.seq).Select(NameOf));
        return addVo ? string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_MUSIC_VOCAL"), names) : names;
    }

    private static string NameOf(MasterMusicVocalCharacter singer)
    {
        MasterDataManager master = MasterDataManager.Instance;
        if (singer.CharacterType == CharacterType.outside_character) return master.GetMasterOutsideCharacter(singer.characterId)?.name ?? "";
        if (singer.CharacterType != CharacterType.game_character) return "";
        MasterGameCharacter? character = master.GetMasterGameCharacter(singer.characterId);
        return character?.firstName + character?.givenName;
    }
}
