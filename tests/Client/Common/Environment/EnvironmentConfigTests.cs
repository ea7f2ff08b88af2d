/*
 * Checks how EnvironmentConfig derives versions, server addresses, settings paths and the log
 * switch. Its state is static, so the constructor clears the settings and the version data before
 * each test, and tests put back what else they change.
 */
namespace Velmo.Client.Tests;

public class EnvironmentConfigTests : ClientTest
{
    public EnvironmentConfigTests()
    {
        EnvironmentConfig.ConfigData = null;
        EnvironmentConfig.VersionData = new ApplicationLocalVersionData();
    }

    [Theory]
    [InlineData("", "", "3.1", "3.1")]
    [InlineData("7", "", "3.1-7", "3.1-7")]
    [InlineData("7", "2", "3.1-7", "3.1-7.2")]
    [InlineData("", "2", "3.1", "3.1.2")]
    public void Versions_are_put_together(string snapshot, string suffix, string version, string title)
    {
        // Answers for one path only, so a lookup under another platform or environment finds no
        // settings. With snapshot 7 and suffix 2 the version is 3.1-7, the title adds .2, and the
        // API gets the bare 3.1.
        GameContext.BuiltInText = path => path == "PlayerSettings/android/production_android"
            ? $$"""{"clientMajorVersion":"3","clientMinorVersion":"1","snapshot":"{{snapshot}}","clientVersionSuffix":"{{suffix}}"}"""
            : null;
        Assert.Equal(version, EnvironmentConfig.ClientVersion);
        Assert.Equal("3.1", EnvironmentConfig.ClientVersionAPI);
        Assert.Equal(title, EnvironmentConfig.ClientVersionForTitle);
    }

    [Fact]
    public void Without_its_file_a_build_has_the_first_values_and_says_so_once()
    {
        // Two properties need the missing settings, but a single error is expected: the first
        // failure leaves default values that later reads use.
        Assert.Equal("0.0-0", EnvironmentConfig.ClientVersion);
        Assert.Equal("0.0.0", EnvironmentConfig.AssetBundleDataVersion);
        Assert.EndsWith("[PlayerSettingConfig Load ERROR]PlayerSettings/android/production_android", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_server_tells_the_data_version_at_the_sign_in()
    {
        EnvironmentConfig.ConfigData = new PlayerSettingConfig { ClientDataMajorVersion = "1" };
        EnvironmentConfig.VersionData.AssetVersion = "2.5.0";
        // Until a version response exists, the data version comes from the settings, 1 becoming
        // 1.0.0, and the 2.5.0 already stored is ignored.
        Assert.Equal("1.0.0", EnvironmentConfig.AssetBundleDataVersion);
        EnvironmentConfig.VersionData.VersionResponse = new AppVersionResponse();
        Assert.Equal("2.5.0", EnvironmentConfig.AssetBundleDataVersion);

        Assert.Equal("develop", EnvironmentConfig.AssetHash);
        Assert.Equal("develop", EnvironmentConfig.VersionData.AssetHash);
    }

    [Fact]
    public void A_server_that_was_found_holds_over_the_settings_and_one_that_failed_does_not()
    {
        string own = Settings.Current.Server.Api;
        var search = new TaskCompletionSource<ServerSettings>();
        int searches = 0;
        EnvironmentConfig.FindServersBy(() =>
        {
            searches++;
            return search.Task;
        });
        // Registering a search does not start it; FindServers does.
        Assert.Equal(0, searches);

        EnvironmentConfig.FindServers();
        // The search is still pending, and reading the address must not wait for it: the address
        // from the settings serves meanwhile.
        Assert.Equal(own, EnvironmentConfig.ApiUrlBase);
        search.SetResult(ServerSettings.At("http://127.0.0.1:5/"));
        Assert.Equal("http://127.0.0.1:5/api/", EnvironmentConfig.ApiUrlBase);
        // A finished search is kept, so asking again gives a completed task and the count stays at
        // one.
        Assert.True(EnvironmentConfig.FindServers().IsCompleted);
        Assert.Equal(1, searches);

        // Registering anew also drops the server found before. After the failure the address is
        // that of the settings, not the one on port 5.
        EnvironmentConfig.FindServersBy(() => Task.FromException<ServerSettings>(new IOException()));
        EnvironmentConfig.FindServers();
        Assert.Equal(own, EnvironmentConfig.ApiUrlBase);
        EnvironmentConfig.FindServersBy(null);
    }

    [Fact]
    public void Configuration_files_are_found_by_platform_and_environment()
    {
        Assert.Equal("PlayerSettings/android/develop_android", EnvironmentConfig.GetPlayerSettingsPath(ExecuteEnvironment.Develop));

        const string folder = "Assets/quil/Resources/PlayerSettings/";
        // Without arguments the path is that of android and production; given names are put in
        // lower case, as iOS and Load show.
        Assert.Equal(folder + "android/production_android.asset", EnvironmentConfig.GetPlayerSettingsAssetPath());
        Assert.Equal(folder + "ios/load_ios.asset", EnvironmentConfig.GetPlayerSettingsAssetPath("iOS", "Load"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Players_have_no_engine_log(bool keepsLog)
    {
        EnvironmentConfig.KeepsLog = keepsLog;
        EnvironmentConfig.SetupLogFliter();
        Assert.Equal(keepsLog, Log.IsOn);
        // The switch belongs to the whole program, and the false case has just turned it off.
        Log.IsOn = true;
    }
}
