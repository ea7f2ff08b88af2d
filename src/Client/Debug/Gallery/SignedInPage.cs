namespace Velmo;

/// <summary>A page that a signed-in player sees: all tables, bundles and data of the player are there.</summary>
public abstract class SignedInPage : GalleryPage
{
    /// <summary>Begins anew after the last song.</summary>
    public static MasterMusic FindSong(int index)
    {
        Dictionary<int, MasterMusicAll> all = MasterDataManager.Instance.GetMasterMusicAllMap()!;
        return all[1 + index % all.Count].music!;
    }
}
