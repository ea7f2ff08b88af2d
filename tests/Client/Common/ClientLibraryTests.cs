/*
 * Checks that ClientLibrary.Start connects texts, version and clock to the program's own
 * resources.
 */
using Velmo.Model.Tests.Common;

namespace Velmo.Client.Tests;

public class ClientLibraryTests : ClientTest
{
    [Fact]
    public void After_the_start_texts_and_versions_are_those_of_the_program()
    {
        string data = DataFolders.PersistentData, cache = DataFolders.TemporaryCache;
        ClientLibrary.Start(data);
        WordingManager.ForceInit();
        EnvironmentConfig.ConfigData = null;

        Assert.Equal("4/5(Sun)", TimeUtility.TimestampToDateString(PretendGame.Timestamp("2026-04-05 00:00"), isWithDayOfWeek: true));
        Assert.Equal("1.0", EnvironmentConfig.ClientVersionForTitle);
        RealTime += 2;
        Assert.Equal(2, GameContext.RealTime());
        // The start changes static state, so the folders noted at the beginning are handed back
        // for the tests that follow.
        CommonLibrary.Start(data, cache);
    }
}
