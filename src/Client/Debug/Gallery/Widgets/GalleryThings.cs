/*
 * Supplies the sample data that gallery pages can show without a server: a fixed list of owned
 * things, and the master data by which such things get a name, a text or an asset. Enter writes
 * that master data into the shared MasterDataManager, so it has to run before a page looks one of
 * these entries up. All and Ferry are made once with the class and stay the same for whoever reads
 * them. An entry is found by its key, so a new row in All that needs master data also needs its
 * entry in Enter.
 */
namespace Velmo;

/// <summary>One of each kind of thing that players own, with the master data that name them.</summary>
internal static class GalleryThings
{
    /// <summary>In the order of the gallery.</summary>
    public static readonly UserResource[] All =
    [
        new(0, UserResource.RESOURCE_TYPE_COIN, 0, 1200),
        new(0, UserResource.RESOURCE_TYPE_VIRTUAL_COIN, 0, 40),
        new(0, UserResource.RESOURCE_TYPE_JEWEL, 0, 300),
        new(1, UserResource.RESOURCE_TYPE_MATERIAL, 0, 24),
        new(3, UserResource.RESOURCE_TYPE_MASTER_LESSON, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AREAITEM, 2, 1),
        new(1, UserResource.RESOURCE_TYPE_PRACTICE_TICKET, 0, 5),
        new(1, UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET, 0, 3),
        new(1, UserResource.RESOURCE_TYPE_BOOST_ITEM, 0, 12),
        new(1, UserResource.RESOURCE_TYPE_GACHA_TICKET, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_HONOR, 1, 1),
        new(50, UserResource.RESOURCE_TYPE_TOTAL_POWER, 0, 1),
        new(10, UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_COSTUME, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AVATAR_COSTUME, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AVATAR_COORDINATE, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AVATAR_MOTION, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_PENLIGHT, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_STAMP, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_MUSIC, 0, 1),
    ];

    /// <summary>
    /// Puts a new table in place of each one it names, rather than adding to what is there. Entries
    /// that these tables held before are gone for every reader of the shared data, and calling it
    /// twice gives the same content again.
    /// </summary>
    public static void Enter()
    {
        // One object for the whole client: what is set on it here outlives the page that asked for
        // it.
        CachedMaserDataAll data = MasterDataManager.Instance.Data;
        // Key and id are the same number in each entry, here and in the tables below. Keep them
        // equal, since a reader may go by either. Number 3 is also the material in the price row
        // of ThingsPage.
        data.materials = new()
        {
            [1] = new() { id = 1, name = "Lamp wick", flavorText = "Burns all night when a song is on." },
            [3] = new() { id = 3, name = "Star thread" },
        };
        data.areaItems = new() { [1] = new() { id = 1, name = "Harbour lamp", assetbundleName = "area_item_lamp" } };
        data.gachaTickets = new() { [1] = new() { id = 1, name = "Ferry ticket", assetbundleName = "gacha_ticket_ferry" } };
        data.honors = new() { [1] = new() { id = 1, name = "Night watch", honorRarity = "high" } };
        data.costume3ds = new() { [1] = new() { id = 1, name = "Harbour coat", assetbundleName = "costume_harbour" } };
        data.avatarCostumes = new() { [1] = new() { id = 1, name = "Raincoat", assetbundleName = "avatar_costume_rain" } };
        data.avatarAccessories = new() { [1] = new() { id = 1, name = "Round glasses", assetbundleName = "avatar_accessory_glasses" } };
        data.avatarCoordinates = new() { [1] = new() { id = 1, name = "Captain", assetbundleName = "avatar_coordinate_captain" } };
        data.avatarMotions = new() { [1] = new() { id = 1, name = "Wave", assetbundleName = "avatar_motion_wave" } };
        data.penlights = new() { [1] = new() { id = 1, name = "Little antenna", assetbundleName = "penlight_antenna" } };
        data.stamps = new() { [1] = new() { id = 1, name = "Hello", assetbundleName = "stamp_hello" } };
        // The entry and the song inside it both bear the id 1.
        data.musicAlls = new() { [1] = new() { id = 1, music = Ferry } };
        data.practiceTickets = new() { [1] = new() { id = 1, name = "Practice ticket", flavorText = "An hour in the rehearsal room." } };
        data.skillPracticeTickets = new() { [1] = new() { id = 1, name = "Skill ticket", flavorText = "An hour with a teacher." } };
        data.boostItems = new() { [1] = new() { id = 1, name = "Hot tea", flavorText = "Brings one boost back." } };
    }

    /// <summary>
    /// Has a field of its own so that others can name the same song that Enter puts under key 1,
    /// with one title and one jacket.
    /// </summary>
    public static readonly MasterMusic Ferry = new() { id = 1, title = "Last Ferry, First Light", assetbundleName = "jacket_ferry" };
}
