/*
 * Turns rows of the tables into the entries that a player holds: cards, songs, areas and shops,
 * each with its parts. Create and CatchUp both build through these methods, so a thing got later
 * starts in the same state as one had from the beginning. Complete does the same for a single gain
 * by looking up its row; it returns a new object in place of the given one, or the given one if no
 * row or no case fits. Nothing here writes into the player's data; the caller puts the result
 * there.
 */
namespace Velmo;

public static partial class NewPlayer
{
    /// <summary>Gives what has just been got everything that belongs to it, such as the episodes of a card.</summary>
    internal static object Complete(object gained, MaserDataAll tables, long userId, long now) => gained switch
    {
        UserCard card when Rows(tables.cards).FirstOrDefault(row => row.id == card.cardId) is { } row => Card(tables, row, userId, now),
        UserMusic music when Rows(tables.musics).FirstOrDefault(row => row.id == music.musicId) is { } row => Music(tables, row, userId, now),
        _ => gained,
    };

    /// <summary>A card as it is when a player gets it.</summary>
    public static UserCard Card(MaserDataAll tables, MasterCard card, long userId, long now) => new()
    {
        userId = userId,
        cardId = card.id,
        level = 1,
        skillLevel = 1,
        specialTrainingStatus = UserCard.SPECIAL_TRAINING_DO_NOTHING,
        defaultImage = UserCard.DEFAULT_IMAGE_ORIGINAL,
        createdAt = now,
        episodes = Episodes.OfNewCard(Rows(tables.cardEpisodes).Where(episode => episode.cardId == card.id)),
    };

    /// <summary>A song with all that is open from the start.</summary>
    public static UserMusic Music(MaserDataAll tables, MasterMusic music, long userId, long now) => new()
    {
        userId = userId,
        musicId = music.id,
        userMusicDifficultyStatuses =
        [
            .. Rows(tables.musicDifficulties).Where(difficulty => difficulty.musicId == music.id)
                .Select(difficulty => Difficulty(difficulty, IsOpen(tables, difficulty.releaseConditionId), userId, now)),
        ],
        userMusicVocals =
        [
            .. Rows(tables.musicVocals).Where(vocal => vocal.musicId == music.id && IsOpen(tables, vocal.releaseConditionId))
                .Select(vocal => Vocal(vocal, userId, now)),
        ],
        userMusicAchievements = [],
        createAt = now,
        updatedAt = now,
    };

    /// <summary>
    /// Checks no condition itself: Music and CatchUp pass only voices that are open from the start.
    /// </summary>
    private static UserMusicVocal Vocal(MasterMusicVocal vocal, long userId, long now) =>
        new() { userId = userId, musicId = vocal.musicId, vocalId = vocal.id, createAt = now, updatedAt = now };

    /// <summary>
    /// A closed difficulty still gets an entry, marked forbidden, whereas a closed voice gets none.
    /// The caller decides isOpen by the difficulty's own condition.
    /// </summary>
    private static UserMusicDifficulyStatus Difficulty(MasterMusicDifficulty difficulty, bool isOpen, long userId, long now) => new()
    {
        userId = userId,
        musicId = difficulty.musicId,
        musicDifficulty = difficulty.musicDifficulty,
        musicDifficultyStatus = (isOpen ? MusicDifficultyStatus.available : MusicDifficultyStatus.forbidden).ToString(),
        userMusicResults = [],
        createAt = now,
        updatedAt = now,
    };

    /// <summary>
    /// A locked area is not left out but marked unreleased, so that OpenAreas later has an entry to
    /// open.
    /// </summary>
    private static UserArea Area(MaserDataAll tables, MasterArea area)
    {
        // The first playlist of the area counts; without one the status stays null. The playlist
        // is released even if the area is still locked.
        MasterAreaPlaylist? playlist = Rows(tables.areaPlaylists).FirstOrDefault(playlist => playlist.areaId == area.id);
        return new UserArea
        {
            areaId = area.id,
            actionSets = [],
            areaItems = [],
            userAreaStatus = new UserAreaStatus
            {
                areaId = area.id,
                status = IsOpen(tables, area.releaseConditionId) ? UserAreaStatus.AREA_STATUS_RELEASED : UserAreaStatus.AREA_STATUS_UNRELEASED,
                userAreaPlaylistStatus = playlist is null ? null : new UserAreaPlaylistStatus
                {
                    areaPlaylistId = playlist.id,
                    status = UserAreaPlaylistStatus.AREA_PLAYLIST_STATUS_RELEASED,
                },
            },
        };
    }

    /// <summary>
    /// Takes all goods of the shop, whatever their conditions; a shop without goods gets an empty
    /// list.
    /// </summary>
    private static UserShop Shop(MaserDataAll tables, MasterShop shop) => new()
    {
        shopId = shop.id,
        userShopItems = [.. Rows(tables.shopItems).Where(item => item.shopId == shop.id).Select(OnSale)],
    };

    /// <summary>
    /// CatchUp uses it too for goods that are added to a shop the player already has.
    /// </summary>
    private static UserShopItem OnSale(MasterShopItem item) => new() { shopItemId = item.id, status = UserShopItem.STATUS_SALE };
}
