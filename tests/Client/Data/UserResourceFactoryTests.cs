/*
 * Checks the name, description and held quantity that UserResourceFactory gives for a resource.
 * The constructor sets up the three sources it draws on: wording texts, master data and user data.
 * Each row of the theory then becomes one UserResource, which is put to the three methods. Some
 * master entries are incomplete on purpose, to show which gaps give a quiet empty text and which
 * are logged.
 */
namespace Velmo.Client.Tests;

public class UserResourceFactoryTests : ClientTest
{
    public UserResourceFactoryTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        // The texts must be in place before WordingManager.ForceInit reads them. Each line is a
        // key, a comma and the text, and {0} takes a value.
        GameContext.BuiltInTexts = static _ =>
        [
            "WORD_COIN,Coin\nWORD_JEWEL,Jewel\nWORD_HONOR,Honor\nWORD_HONOR_RANK, {0}\nMSG_COIN_DESCRIPTION,Round",
            "WORD_TOTAL_POWER_CARD_BASE_TOTAL_POWER_PLUS,Power +{0}",
        ];
        WordingManager.ForceInit();
        // The gaps matter: card 2 names character 9, who does not exist, music 2 has no music
        // inside, and stamp 1 has no name.
        MasterDataManager.Instance.Data = new CachedMaserDataAll
        {
            materials = new() { [1] = new() { name = "Wick", flavorText = "Burns" } },
            cards = new() { [1] = new() { characterId = 1, prefix = "Rain" }, [2] = new() { characterId = 9 } },
            gameCharacters = new() { [1] = new() { givenName = "Orren" } },
            honors = new() { [1] = new() { name = "Watch", levels = [new(), new()] } },
            musicAlls = new() { [1] = new() { music = new() { title = "Ferry" } }, [2] = new() },
            stamps = new() { [1] = new() },
        };
        // Material 2 stands before material 1, so the expected 3 for "material 1" comes out only
        // when the entry is found by its id and not by its position.
        UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            user = new() { userGamedata = new() { coin = 7, chargedCurrency = new() { free = 30, paid = 20 } } },
            userMaterials = [new() { materialId = 2, quantity = 5 }, new() { materialId = 1, quantity = 3 }],
        });
    }

    /// <summary>What it is, then its name, its description and how many the player holds. "!" marks what is logged.</summary>
    [Theory]
    [InlineData("coin 0", "Coin", "Round", 7)]
    [InlineData("Coin 0", "", "", 0)]
    [InlineData("jewel 0", "Jewel", "", 30)]
    [InlineData("paid_jewel 0", "", "", 20)]
    [InlineData("material 1", "Wick", "Burns", 3)]
    [InlineData("material 9", "", "!", 0)]
    [InlineData("card 1", "[Rain] Orren", "", 0)]
    [InlineData("card 2", "", "", 0)]
    [InlineData("honor 1", "Honor「Watch」 2", "", 0)]
    [InlineData("honor 9", "", "", 0)]
    [InlineData("music 1", "Ferry", "", 0)]
    [InlineData("music 2", "!", "", 0)]
    [InlineData("stamp 1", "", "", 0)]
    [InlineData("stamp 9", "!", "", 0)]
    [InlineData("total_power 500", "Power +500", "", 0)]
    [InlineData("gacha_ceil_item 1", "", "", 0)]
    public void Things_tell_what_they_are(string thing, string name, string description, int quantity)
    {
        // "total_power 500" becomes type "total_power" with id 500, and that id is the number in
        // "Power +500". The type is compared with its case: "Coin" is unknown and gives empty
        // texts and 0.
        var resource = new UserResource(int.Parse(thing.Split(' ')[1]), thing.Split(' ')[0], 2, 1);
        // The "!" is a mark for the test alone. Trimmed away it leaves an empty text, which is
        // what the factory returns when it logs.
        Assert.Equal((name.Trim('!'), description.Trim('!')), (UserResourceFactory.GetResourceName(resource), UserResourceFactory.GetResourceDescription(resource)));
        Assert.Equal(quantity, UserResourceFactory.GetHaveQuantity(resource));
        // A marked row must log one error over the three calls together and an unmarked row none,
        // so asking for the quantity of the unknown material 9 adds nothing.
        Assert.Equal(name == "!" || description == "!" ? 1 : 0, TakeErrors().Length);
    }
}
