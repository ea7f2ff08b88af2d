/*
 * Checks which costume a character wears for a card, and which text tells how a costume is
 * obtained. Both tests fill the master and user tables in memory and call CostumeUtility directly,
 * with no screen. The body ids 1 to 4 differ by row, so the number that comes back names the row
 * that was used.
 */
namespace Velmo.Client.Tests;

public sealed class CostumeUtilityTests : CardTest
{
    [Fact]
    public void A_guest_dresses_for_the_unit()
    {
        MasterGameCharacter guest = new() { id = 21, unit = UnitNames.Vokari, supportUnitType = "full" }, local = Master.GetMasterGameCharacter(1)!;
        MasterCard card = Master.GetMasterCard(1)!;
        User.UpdateAll(new UserDataAll
        {
            userCharacterCostume3ds =
            [
                new() { characterId = 21, unit = UnitNames.Vokari, bodyCostume3dId = 1 }, new() { characterId = 21, unit = UnitNames.Fernhouse, bodyCostume3dId = 2 },
                new() { characterId = 21, unit = UnitNames.Mastnine, bodyCostume3dId = 3 }, new() { characterId = 1, unit = UnitNames.Lampwright, bodyCostume3dId = 4 },
            ],
        });
        // Without a card the guest wears what is kept for Vokari, with the card what is kept for
        // Fernhouse. The local singer has a single row, 4.
        Assert.Equal([1, 2, 4], [Worn(guest, null), Worn(guest, card), Worn(local, card)]);
        // A fixed unit goes before the one that the card asks for, so the same call now gives 3
        // instead of 2.
        User.UpdateAll(new UserDataAll { userFixCostumes = [new() { characterId = 21, unit = UnitNames.Mastnine }] });
        Assert.Equal(3, Worn(guest, card));
        // Nobody at all and a singer without a row still get a costume, body 1, and the test ends
        // with two logged errors.
        Assert.Equal([1, 1], [Worn(null, card), Worn(Master.GetMasterGameCharacter(2), card)]);
        Assert.Equal(2, TakeErrors().Length);

        static int Worn(MasterGameCharacter? who, MasterCard? card) => CostumeUtility.GetWearingCostumeFromCard(who, card)!.bodyCostume3dId;
    }

    [Fact]
    public void A_costume_tells_how_to_get_it()
    {
        Master.Data.cards![1].prefix = "Lantern";
        Master.Data.cardCostume3ds = [new() { cardId = 1, costume3dId = 70 }];
        // Costume 70 comes with a card and is in the shop too; the card decides the text. 71 is
        // sold as a head part and takes the sentence of release condition 3.
        Master.Data.costume3dShopItems = new() { [1] = new() { bodyCostume3dId = 70 }, [2] = new() { headCostume3dId = 71, releaseConditionId = 3 } };
        Master.Data.releaseConditions = new() { [3] = new() { id = 3, sentence = "Reach rank 5." } };
        Assert.Equal("Comes with Singer 1's card \"Lantern\".", TextOf(70, "forbidden"));
        Assert.Equal("Reach rank 5.", TextOf(71, "forbidden"));
        // The text is empty if no source is known (72) or the costume is already available (71). A
        // text of its own goes before the card (70).
        Assert.Equal(["", "", "A gift."], [TextOf(72, "forbidden"), TextOf(71, "available"), TextOf(70, "forbidden", "A gift.")]);
        Assert.Equal([true, false, false], new[] { 61, 62, 63 }.Select(CostumeUtility.CheckNoneCostume));

        static string TextOf(int id, string status, string? gift = null) =>
            CostumeUtility.GetReleaseConditionText(new() { id = id, howToObtain = gift }, new() { status = status });
    }
}
