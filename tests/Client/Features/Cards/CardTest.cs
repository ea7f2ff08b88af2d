/*
 * Loads texts, singletons and card tables in the constructor, which xUnit runs anew for each test,
 * so changed rows are set back.
 */
namespace Velmo.Client.Tests;

/// <summary>A player with the cards of <see cref="CardTables"/>.</summary>
public abstract class CardTest : ClientTest
{
    protected CardTest()
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        SingletonManager.CreateInstance<SingletonManager>();
        CardTables.Load();
    }

    protected static MasterDataManager Master => MasterDataManager.Instance;

    protected static UserDataManager User => UserDataManager.Instance;
}
