using System.Globalization;
using Velmo.Server.Rooms;

namespace Velmo.Server;

/// <summary>One call as its handler sees it.</summary>
internal sealed class ApiCall(
    HttpContext context, Ledger ledger, PlayerMemory.Seat? seat, GameContent content, RoomService rooms, ServerOptions options, bool hasSession)
{
    public const string SessionHeader = "X-Session-Token";

    private Player? player;

    public Ledger Ledger { get; } = ledger;

    public GameContent Content { get; } = content;

    /// <summary>Where players are together.</summary>
    public RoomService Rooms { get; } = rooms;

    /// <summary>The server's time in milliseconds since 1970.</summary>
    public long Now { get; } = options.Clock.GetUtcNow().ToUnixTimeMilliseconds();

    public Version OldestGame => options.OldestGame;

    /// <inheritdoc cref="ServerOptions.Dice"/>
    public Func<int, int> Dice => options.Dice;

    /// <summary>The address under which the caller has found this server.</summary>
    public string Site => $"{context.Request.Scheme}://{context.Request.Host}/";

    /// <summary>With which games sign what proves an account.</summary>
    public string SigningKey => options.Messages.SigningKey;

    /// <summary>Who calls. Without a session the call is refused.</summary>
    public Player Player => player ?? (hasSession ? Remember() : throw Refusal.NoSession());

    /// <summary>By which the caller has proved who it is; empty without a session.</summary>
    public string Token => Header(SessionHeader) ?? "";

    /// <summary>What the caller owns.</summary>
    public Belongings Belongings => new(Player, Content, Now);

    /// <summary>Where a handler tells what the caller has done or reached.</summary>
    public Progress Progress => new(Player, Content.Lookup, Now);

    /// <summary>Who is in the caller's town.</summary>
    public TownScenes Town => TownOf(Player);

    /// <summary>None when the handler had nothing to do with a player.</summary>
    public Player? LoadedPlayer => player;

    /// <summary>Told the reply as it is sent, to keep it.</summary>
    public Action<byte[]>? KeepReply { get; set; }

    /// <summary>Other players whose data this call has changed.</summary>
    public List<long> Others { get; } = [];

    /// <summary>Makes the player the caller whom the path names, and who has just proved to be that.</summary>
    public Player Remember() => Enter(seat!.Player ??= new Player(Ledger, seat.Id));

    /// <summary>Makes a new player the caller.</summary>
    public Player Enter(Player entering)
    {
        entering.Begin();
        ChallengeLives.BeginDay(entering, Content.Lookup, Now);
        MaterialExchanges.Refill(entering, Content.Lookup, Now);
        TownOf(entering).BeginDay(GameDay.Of(Now, Content.Lookup));
        entering.Data.userNews = News.At(Now, Site);
        entering.Data.userHomeBanners = HomeBanners.At(Now);
        return player = entering;
    }

    private TownScenes TownOf(Player player) => new(Ledger, Content.Lookup, player, Dice);

    /// <summary>All that the caller owns, as a game reads it when it starts: with what the tables have gained since the last time.</summary>
    public UserDataAll ReadAll(Player player)
    {
        NewPlayer.CatchUp(player.Data, Content.Tables, player.Id, Now);
        Shelves.Arrange(player.Data, Content.Lookup);
        TownOf(player).FillNewPlaces();
        return player.Data;
    }

    /// <summary>Method and path.</summary>
    public string Address => $"{context.Request.Method} {context.Request.Path}{context.Request.QueryString}";

    public string Text(string name) => (string)context.GetRouteValue(name)!;

    /// <summary>An id in the path.</summary>
    public long Id(string name) =>
        long.TryParse(Text(name), NumberStyles.None, CultureInfo.InvariantCulture, out long id) ? id : throw Refusal.NotFound(name);

    public string? Query(string name) => context.Request.Query[name];

    public string? Header(string name) => context.Request.Headers[name];

    /// <summary>The headers that go back with the reply.</summary>
    public IHeaderDictionary Answer => context.Response.Headers;

    /// <summary>Sends a new token along. Whoever comes with the one from before has never got this reply.</summary>
    /// <param name="mark">Of the reply.</param>
    public void RenewToken(byte[] mark) => Answer[SessionHeader] = PlayerAccounts.Renew(Token, mark);
}
