namespace Velmo;

/// <summary>A version of a song, and who sings it.</summary>
public sealed class MusicShopDetailVersionInfoCell : Component
{
    [Part] private readonly CustomText title = null!;
    [Part] private readonly CustomText names = null!;

    public void Setup(MasterMusicVocal vocal) => (title.Content, names.Content) = (vocal.caption ?? "", MusicUtility.GetVocalInfoStr(vocal, addVo: false));
}
