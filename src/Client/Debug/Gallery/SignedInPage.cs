namespace Velmo;

/// <summary>A page that a signed-in player sees: all tables, bundles and data of the player are there.</summary>
public abstract class SignedInPage : GalleryPage
{
    /// <summary>The player's card of this number; the first one of a player who has not got it.</summary>
    public static UserCard FindCard(int id) => UserDataManager.Instance.CardMap!.GetValueOrDefault(id) ?? UserDataManager.Instance.CardMap!.Values.First();

    /// <summary>Begins anew after the last song.</summary>
    public static MasterMusic FindSong(int index)
    {
        Dictionary<int, MasterMusicAll> all = MasterDataManager.Instance.GetMasterMusicAllMap()!;
        return all[1 + index % all.Count].music!;
    }
}
