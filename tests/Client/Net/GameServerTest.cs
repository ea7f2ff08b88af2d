/*
 * Base for tests that need the whole server: it writes the content tables, starts a server in this
 * process and points the game at it. Subclasses vary the server through the constructor's argument
 * and the virtual properties. Login and Await drive the client through its steps, and TakeLog
 * gives the calls the server has seen since it was last asked. Server threads write that log while
 * the test reads it, hence the lock.
 */
using Velmo.Server;
using Velmo.Server.Tests;

namespace Velmo.Client.Tests;

/// <summary>A game in front of the real server.</summary>
public abstract class GameServerTest : NetTest
{
    private readonly List<string> log = [];

    /// <param name="change">Whatever else the tables hold.</param>
    protected GameServerTest(Action<MaserDataAll>? change = null)
    {
        // The tables must be on disk before the server starts with that folder.
        TestContent.Write(ContentFolder, change: change);
        // Started on the thread pool, so that blocking on the result cannot hold up a continuation
        // that needs the test's own context. The virtual properties are read here, before the
        // constructor body of a subclass has run; an override must not rely on what that body
        // sets.
        Server = Task.Run(() => GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(DataFolder, "server"),
            ContentFolder = ContentFolder,
            Messages = Settings.Current.Messages,
            HasTownspeople = HasTownspeople,
            MostLines = MostLines,
            Clock = Clock,
            Log = line =>
            {
                lock (log) log.Add(line);
            },
        })).Result;
        PlayAt(Server.Address);
    }

    private protected GameServer Server { get; private set; }

    /// <inheritdoc cref="ServerOptions.HasTownspeople"/>
    protected virtual bool HasTownspeople => true;

    /// <inheritdoc cref="ServerOptions.MostLines"/>
    protected virtual int MostLines => 100;

    /// <summary>The server's.</summary>
    protected virtual TimeProvider Clock => TimeProvider.System;

    protected string ContentFolder => Path.Join(DataFolder, "content");

    public override void Dispose()
    {
        // The server keeps its data below DataFolder, so it is stopped before the base class
        // cleans up.
        Task.Run(() => Server.DisposeAsync().AsTask()).Wait();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>The calls since the last time, as "GET system 200", with the player's id as "{me}".</summary>
    protected string[] TakeLog()
    {
        lock (log)
        {
            string me = $"user/{UserAccountManager.Instance.Data.UserId}";
            // Cuts the last two words of a line, then replaces the id only where a space or a
            // slash follows. With id 7, "user/7/auth" becomes "user/{me}/auth", but "user/71"
            // stays.
            string[] calls = [.. log.Select(line => string.Join(' ', line.Split(' ')[..^2]).Replace($"{me} ", "user/{me} ").Replace($"{me}/", "user/{me}/"))];
            log.Clear();
            return calls;
        }
    }

    /// <summary>What the title does, step by step.</summary>
    protected void Login()
    {
        // The order counts: an account is needed to sign in, and the data version is read after
        // the sign-in. The two calls at the end share one Finish, which must come before the
        // system reply is used.
        UserAccountManager account = UserAccountManager.Instance;
        account.Load();
        if (!account.Exists) Await(account.RegisterUser);
        Await(onFinished => account.Authentication(onFinished, receiveUserData: false));
        Await(onFinished => MasterDataManager.Instance.LoadMaster(EnvironmentConfig.VersionData.DataVersion, "", onFinished));
        var system = new GetSystemAPI().Execute();
        new GetSuiteUserAPI().Execute();
        Finish();
        MasterDataManager.Instance.SaveLoginDate(system.Response!);
        account.LoginCompleted();
    }

    protected void Await(Action<Action<bool>> step)
    {
        // Null means not told yet, which keeps a false result apart from none. A false one fails
        // the test.
        bool? result = null;
        step(isSuccess => result = isSuccess);
        Until(() => result != null);
        Assert.True(result);
        Finish();
    }
}
