/*
 * Replaces the shared item tables of MasterDataManager with a row or two for each kind, so that
 * thumbnails and price rows can look up names and pictures. Enter has to run before a widget reads
 * the tables; the test classes call it in their constructors. The song is kept in a field of its
 * own because a test also hands it straight to a widget.
 */
namespace Velmo.Client.Tests;

/// <summary>One of each kind of thing that players own.</summary>
internal static class ThingTables
{
    public static void Enter()
    {
        CachedMaserDataAll data = MasterDataManager.Instance.Data;
        // Materials carry no assetbundleName, since their picture is named by id, as in material1.
        // Id 3 is there for the master_lesson case, which shows material3.
        data.materials = new()
        {
            [1] = new() { id = 1, name = "Lamp wick", flavorText = "Burns all night when a song is on." },
            [3] = new() { id = 3, name = "Star thread" },
        };
        data.areaItems = new() { [1] = new() { id = 1, name = "Harbour lamp", assetbundleName = "area_item_lamp" } };
        data.gachaTickets = new() { [1] = new() { id = 1, name = "Ferry ticket", assetbundleName = "gacha_ticket_ferry" } };
        // An honour's picture follows from its rarity and not from its id: "high" leads to
        // honor_3.
        data.honors = new() { [1] = new() { id = 1, name = "Night watch", honorRarity = "high" } };
        data.costume3ds = new() { [1] = new() { id = 1, name = "Harbour coat", assetbundleName = "costume_harbour" } };
        data.avatarCostumes = new() { [1] = new() { id = 1, name = "Raincoat", assetbundleName = "avatar_costume_rain" } };
        data.avatarAccessories = new() { [1] = new() { id = 1, name = "Round glasses", assetbundleName = "avatar_accessory_glasses" } };
        data.avatarCoordinates = new() { [1] = new() { id = 1, name = "Captain", assetbundleName = "avatar_coordinate_captain" } };
        data.avatarMotions = new() { [1] = new() { id = 1, name = "Wave", assetbundleName = "avatar_motion_wave" } };
        data.penlights = new() { [1] = new() { id = 1, name = "Little antenna", assetbundleName = "penlight_antenna" } };
        data.stamps = new() { [1] = new() { id = 1, name = "Hello", assetbundleName = "stamp_hello" } };
        // The song sits one level down, in music, so its jacket name is reached through this row.
        data.musicAlls = new() { [1] = new() { id = 1, music = Ferry } };
        // The tickets here and the boost items below have no picture name either; theirs is built
        // from the id, as in ticket7 or boost_item2.
        data.practiceTickets = new() { [1] = new() { id = 1, name = "Practice ticket", flavorText = "An hour in the rehearsal room." } };
        data.skillPracticeTickets = new() { [1] = new() { id = 1, name = "Skill ticket", flavorText = "An hour with a teacher." } };
        data.boostItems = new() { [1] = new() { id = 1, name = "Hot tea", flavorText = "Brings one boost back." } };
    }

    /// <summary>
    /// One instance serves the table and the jacket test, so both speak of the same song.
    /// </summary>
    public static readonly MasterMusic Ferry = new() { id = 1, title = "Last Ferry, First Light", assetbundleName = "jacket_ferry" };
}
