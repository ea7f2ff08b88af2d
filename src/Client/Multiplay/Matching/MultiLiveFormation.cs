/*
 * Fills the places of a live from the party and, where people are missing, from the player's own
 * deck. Create seats the player first, then the other members, then cards of the deck, and takes
 * each place out of a list of free ones so that none is used twice. The two CreateFormationData
 * methods turn a member or a card into a place; when master data or a costume is missing they log
 * it and give a blank one.
 */
namespace Velmo.Multiplay;

/// <summary>Who stands where when a party plays.</summary>
public static class MultiLiveFormation
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    private static long MyId => User.information?.userGamedata?.userId ?? 0;

    /// <summary>
    /// The player stands at the song's own place, the others anywhere beside. Places that are left go to people of the player's deck who are not
    /// there yet.
    /// </summary>
    /// <returns>By places; one that nobody could take is blank.</returns>
    public static MultiLiveFormationData[] Create(MultiLivePartyInfo party, MasterMusicAll? song)
    {
        // Empty seats are dropped, so an index into this array is not a seat number.
        MultiLivePartyMember[] members = [.. (party.Members ?? []).Where(member => !string.IsNullOrEmpty(member.UserId))];
        MultiLiveFormationData[] places = [.. Enumerable.Range(0, MultiLiveMultiplayConst.MAX_PLAYER).Select(_ => new MultiLiveFormationData())];
        // User ids are text in the party and a number in the user data, hence the parsing. Text
        // that is no number matches nobody.
        int mine = Array.FindIndex(members, member => long.TryParse(member.UserId, out long id) && id == MyId);
        if (mine < 0)
        {
            LogUtility.LogError("自分が見つからない");
            return places;
        }

        // Without a song this is place 0. A position beyond the end becomes the last place: of 5
        // places, 7 gives 4.
        int center = Math.Clamp(song?.music?.selfDancerPosition ?? 0, 0, places.Length - 1);
        places[center] = CreateFormationData(members[mine]);
        // There must be no more members than places, since Draw cannot take from an empty list.
        List<int> free = [.. Enumerable.Range(0, places.Length).Where(place => place != center)];
        for (int i = 0; i < members.Length; i++)
            if (i != mine) places[Draw(free)] = CreateFormationData(members[i]);

        // Compared by character and not by card, so a different card of somebody who already
        // stands there is left out too. A member whose card is unknown excludes nobody.
        List<MasterCard> others = [.. DeckUtility.GetMainDeckCards().Where(card => !members.Any(member => Master.GetMasterCard(member.CardId)?.characterId == card.characterId))];
        // Ends when either runs out. With too few cards the remaining places stay blank.
        while (free.Count > 0 && others.Count > 0)
        {
            MasterCard card = Draw(others);
            places[Draw(free)] = CreateFormationDataBySelf(card.characterId, card.id);
        }

        return places;
    }

    public static MultiLiveFormationData CreateFormationData(MultiLivePartyMember member)
    {
        if (Master.GetMasterCard(member.CardId) is { } card)
        {
            return new MultiLiveFormationData
            {
                UserId = member.UserId ?? "", CharacterId = card.characterId, Unit = member.CostumeUnitType,
                HeadCostumeId = member.HeadLiveCostumeId, BodyCostumeId = member.BodyLiveCostumeId,
            };
        }

        LogUtility.LogError("MasterCardが見つからない. cardId.{0}", member.CardId);
        return new MultiLiveFormationData();
    }

    public static MultiLiveFormationData CreateFormationDataBySelf(int characterId, int cardId)
    {
        MasterGameCharacter? character = Master.GetMasterGameCharacter(characterId);
        UserCharacterCostume3D? costume = character is null ? null : CostumeUtility.GetWearingCostumeFromCard(character, Master.GetMasterCard(cardId));
        if (costume is not null)
        {
            return new MultiLiveFormationData
            {
                UserId = $"{MyId}", CharacterId = characterId, Unit = TextUtility.StringToEnum<UnitType>(costume.unit),
                HeadCostumeId = costume.headCostume3dId, BodyCostumeId = costume.bodyCostume3dId,
            };
        }

        // The text depends on which of the two was missing, since a missing character also leaves
        // the costume null.
        LogUtility.LogError(character is null ? "MasterGameCharacterが見つからない. characterId.{0}" : "UserCharacterLiveCostumeが見つからない. characterId.{0}", characterId);
        return new MultiLiveFormationData();
    }

    private static T Draw<T>(List<T> from)
    {
        int index = RandomNumbers.General.Range(0, from.Count);
        T drawn = from[index];
        from.RemoveAt(index);
        return drawn;
    }
}
