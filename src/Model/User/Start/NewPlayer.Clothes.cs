/*
 * Keeps the player's clothes and what each character wears in step with the tables. Dress first
 * adds the costumes that cards and lessons bring, has Clothes.Sort go over the data, and then
 * rebuilds the worn costumes with a Wardrobe, which answers whether a costume fits and which
 * default replaces it. It reads userCards, so the cards must be in data before. FaultsIn uses the
 * same Wardrobe to find looks without a default.
 */
namespace Velmo;

public static partial class NewPlayer
{
    /// <summary>
    /// Gives the clothes that everybody has and those that came with cards and lessons, and sees to it that nobody stands there with nothing on: whose
    /// costume does not exist, or no longer does, wears the first default costume of the unit.
    /// </summary>
    internal static void Dress(UserDataAll data, MaserDataAll tables, long now)
    {
        // Costumes already listed keep their status and the time they were got.
        data.userCostume3dStatuses = WithMissing(data.userCostume3dStatuses, static own => own.costume3dId, ClothesOfCards(data, tables), static id => id, id => Owned(id, now));
        Clothes.Sort(data, Rows(tables.costume3ds), Rows(tables.costume3dShopItems), now);

        var wardrobe = new Wardrobe(tables);
        // The key needs the unit as well, since one character can have a look in several. The same
        // pair twice makes ToDictionary throw.
        var worn = Rows(data.userCharacterCostume3ds).ToDictionary(static own => (own.characterId, own.unit));
        // The list follows the table of looks: an entry whose pair is not there falls away, and a
        // look without an entry gets one.
        data.userCharacterCostume3ds =
        [
            .. Rows(tables.gameCharacterUnits).Select(look =>
            {
                UserCharacterCostume3D own = worn.GetValueOrDefault((look.gameCharacterId, look.unit)) ?? new() { characterId = look.gameCharacterId, unit = look.unit };
                // Head and body are judged apart, so a good body stays when only the head is
                // replaced.
                if (!wardrobe.Fits(own.headCostume3dId, look, MasterCostume3D.PART_TYPE_HEAD)) own.headCostume3dId = wardrobe.DefaultFor(look, MasterCostume3D.PART_TYPE_HEAD);
                if (!wardrobe.Fits(own.bodyCostume3dId, look, MasterCostume3D.PART_TYPE_BODY)) own.bodyCostume3dId = wardrobe.DefaultFor(look, MasterCostume3D.PART_TYPE_BODY);
                return own;
            }),
        ];
    }

    private static IEnumerable<int> ClothesOfCards(UserDataAll data, MaserDataAll tables)
    {
        Dictionary<int, UserCard> cards = Rows(data.userCards).ToDictionary(static own => own.cardId);
        // A card of master rank 2 brings the rewards of ranks 1 and 2 but not 3. For a card that
        // the player lacks, the comparison with null is false.
        IEnumerable<int> boxes = Rows(tables.masterLessonRewards).Where(row => cards.GetValueOrDefault(row.cardId)?.masterRank >= row.masterRank).Select(static row => row.resourceBoxId);
        return
        [
            .. Rows(tables.cardCostume3ds).Where(row => cards.ContainsKey(row.cardId)).Select(static row => row.costume3dId),
            .. from id in boxes
               join box in Rows(tables.resourceBoxes).Where(static box => box.resourceBoxPurpose == MasterResourceBox.PURPOSE_MASTER_LESSON_REWARD) on id equals box.id
               from detail in box.details ?? []
               where detail.resourceType == UserResource.RESOURCE_TYPE_COSTUME
               select detail.resourceId,
        ];
    }

    private static UserCostume3DStatus Owned(int costume, long now) => new() { costume3dId = costume, obtainedAt = now, status = nameof(CostumeStatus.available) };

    /// <summary>The tables' clothes by who can wear them where.</summary>
    private sealed class Wardrobe(MaserDataAll tables)
    {
        private readonly Dictionary<int, MasterCostume3D> costumes = Rows(tables.costume3ds).ToDictionary(static costume => costume.id);
        /// <summary>
        /// A costume has models per unit, so its number alone does not tell whether a look can wear
        /// it.
        /// </summary>
        private readonly HashSet<(int, string?)> models = [.. Rows(tables.costume3dModels).Select(static model => (model.costume3dId, model.unit))];

        /// <summary>
        /// The costume must exist, belong to the character, be the right part and have a model for
        /// the unit. Whether the player owns it is not asked.
        /// </summary>
        public bool Fits(int id, MasterGameCharacterUnit look, string part) =>
            costumes.GetValueOrDefault(id) is { } costume && costume.characterId == look.gameCharacterId && costume.partType == part && models.Contains((id, look.unit));

        /// <summary>0 when the tables have nothing.</summary>
        public int DefaultFor(MasterGameCharacterUnit look, string part) =>
            costumes.Values.FirstOrDefault(costume => costume.costume3dType == MasterCostume3D.COSTUME3D_TYPE_DEFAULT && Fits(costume.id, look, part))?.id ?? 0;
    }
}
