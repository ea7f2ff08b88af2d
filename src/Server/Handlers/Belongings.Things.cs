/*
 * Hands out things that are owned rather than stacked, and returns false when one cannot be given.
 * Give in the other part of the class falls through to GiveThing, which picks a helper by resource
 * type. The helpers find or add the player's row through Own, then update what depends on it, such
 * as the collection counts, the clothes or the shelves. A card leads back into Give, because its
 * first copy brings costumes.
 */
namespace Velmo.Server;

/// <summary>What a player owns once: cards, titles, stamps, clothes.</summary>
internal sealed partial class Belongings
{
    /// <summary>
    /// Cards, honors, stamps, costumes, area items, songs and vocals must exist in the tables. The
    /// avatar parts and penlights are added by id alone. Quantity matters only for cards.
    /// </summary>
    private bool GiveThing(UserResource resource)
    {
        int id = resource.resourceId;
        switch (resource.resourceType)
        {
            case UserResource.RESOURCE_TYPE_CARD: return tables.cards!.TryGetValue(id, out MasterCard? card) && GiveCard(card, resource.quantity);
            // A level of 0, which resources without levels carry, is raised to 1.
            case UserResource.RESOURCE_TYPE_HONOR: return tables.honors!.ContainsKey(id) && GiveHonor(id, Math.Max(1, resource.resourceLevel));
            case UserResource.RESOURCE_TYPE_STAMP: return tables.stamps!.TryGetValue(id, out MasterStamp? stamp) && GiveStamp(stamp);
            case UserResource.RESOURCE_TYPE_COSTUME: return tables.costume3ds!.TryGetValue(id, out MasterCostume3D? costume) && GiveCostume(costume);
            case UserResource.RESOURCE_TYPE_AREAITEM: return tables.areaItems!.TryGetValue(id, out MasterAreaItem? item) && GiveAreaItem(item, Math.Max(1, resource.resourceLevel));
            case UserResource.RESOURCE_TYPE_MUSIC: return GiveMusic(id);
            case UserResource.RESOURCE_TYPE_MUSIC_VOCAL: return tables.musicVocals!.TryGetValue(id, out MasterMusicVocal? vocal) && GiveVocal(vocal);
            case UserResource.RESOURCE_TYPE_AVATAR_SKIN_COLOR:
                Own(ref data.userAvatarSkinColors, own => own.avatarSkinColorId == id, () => new() { avatarSkinColorId = id });
                return true;
            case UserResource.RESOURCE_TYPE_AVATAR_COSTUME:
                Own(ref data.userAvatarCostumes, own => own.avatarCostumeId == id, () => new() { avatarCostumeId = id });
                return true;
            case UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY:
                Own(ref data.userAvatarAccessories, own => own.avatarAccessoryId == id, () => new() { avatarAccessoryId = id });
                return true;
            case UserResource.RESOURCE_TYPE_AVATAR_MOTION:
                Own(ref data.userAvatarMotions, own => own.avatarMotionId == id, () => new() { avatarMotionId = id });
                return true;
            case UserResource.RESOURCE_TYPE_AVATAR_COORDINATE:
                Own(ref data.userAvatarCoordinates, own => own.avatarCoordinateId == id, () => new() { avatarCoordinateId = id });
                return true;
            case UserResource.RESOURCE_TYPE_PENLIGHT:
                Own(ref data.userPenlights, own => own.penlightId == id, () => new() { penlightId = id });
                return true;
            default: return false;
        }
    }

    /// <summary>What a card brings to wear.</summary>
    public UserResource[] ClothesOf(int card) =>
    [
        .. (tables.cardCostume3ds ?? []).Where(row => row.cardId == card)
            .Select(static row => new UserResource(row.costume3dId, UserResource.RESOURCE_TYPE_COSTUME, 0, 1)),
    ];

    /// <summary>The first copy brings its clothes. Further ones are counted: they pay for lessons.</summary>
    private bool GiveCard(MasterCard card, int copies)
    {
        // The create function runs inside Own, and only when the card is new, so copies is already
        // lowered when the duplicates are added below. Three copies of a new card add 2
        // duplicates; three of an owned card add 3.
        UserCard own = Own(ref data.userCards, own => own.cardId == card.id, () =>
        {
            copies--;
            // The results are not looked at, so a costume missing from the tables does not stop
            // the card.
            Give(ClothesOf(card.id));
            return NewPlayer.Card(content.Tables, card, player.Id, now);
        });
        // Max keeps a quantity below 1 from lowering the count.
        own.duplicateCount += Math.Max(0, copies);
        progress.CountCollection(card.characterId);
        return true;
    }

    private bool GiveHonor(int id, int level)
    {
        UserHonor own = Own(ref data.userHonors, own => own.honorId == id, () => new() { honorId = id, obtainedAt = now });
        // A level never drops: level 1 given to a holder of level 3 leaves 3.
        own.level = Math.Max(own.level, level);
        return true;
    }

    private bool GiveStamp(MasterStamp stamp)
    {
        Own(ref data.userStamps, own => own.stampId == stamp.id, () => new() { userId = player.Id, stampId = stamp.id, obtainedAt = (ulong)now });
        // Ids of 0 are left out before the collections are counted.
        foreach (int character in stamp.CharacterIds.Where(id => id != 0)) progress.CountCollection(character);
        // Comes after the new row is in place, because the shelves are arranged from the player's
        // data.
        Shelves.Arrange(data, tables);
        return true;
    }

    private bool GiveCostume(MasterCostume3D costume)
    {
        // A row alone does not mean the costume is owned; its status must be available. An
        // existing row in another status is therefore unlocked below.
        UserCostume3DStatus own = Own(
            ref data.userCostume3dStatuses, own => own.costume3dId == costume.id, () => new() { costume3dId = costume.id });
        // Leaves early for an owned costume, which keeps its first obtainedAt and skips the
        // sorting and counting.
        if (own.Status == CostumeStatus.available) return true;
        (own.status, own.obtainedAt) = (nameof(CostumeStatus.available), now);
        progress.SortClothes();
        progress.CountCollection(costume.characterId);
        return true;
    }

    private bool GiveAreaItem(MasterAreaItem item, int level)
    {
        // The item is stored inside its area, so a player without that area cannot receive it.
        if (data.userAreas!.FirstOrDefault(own => own.areaId == item.areaId) is not { } area) return false;
        UserAreaItem own = Own(ref area.areaItems, own => own.areaItemId == item.id, () => new() { areaItemId = item.id });
        // Takes the higher level, so giving a lower one again changes nothing.
        own.level = Math.Max(own.level, level);
        Shelves.Arrange(data, tables);
        return true;
    }

    private bool GiveMusic(int id)
    {
        // Searches the plain tables instead of the lookup, because NewPlayer.Music is given those
        // same tables and this row.
        if (content.Tables.musics!.FirstOrDefault(music => music.id == id) is not { } music) return false;
        Own(ref data.userMusics, own => own.musicId == music.id, () => NewPlayer.Music(content.Tables, music, player.Id, now));
        Shelves.Arrange(data, tables);
        return true;
    }

    private bool GiveVocal(MasterMusicVocal vocal)
    {
        // Vocals are stored under their song. When both are given together, the song has to come
        // first, or the vocal returns false.
        if (data.userMusics!.FirstOrDefault(own => own.musicId == vocal.musicId) is not { } music) return false;
        Own(ref music.userMusicVocals, own => own.vocalId == vocal.id,
            () => new() { userId = player.Id, musicId = vocal.musicId, vocalId = vocal.id, createAt = now, updatedAt = now });
        Shelves.Arrange(data, tables);
        return true;
    }
}
