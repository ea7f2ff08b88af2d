using System.Security.Cryptography;

namespace Velmo.Server;

/// <summary>What one server is started with.</summary>
public sealed record ServerOptions
{
    /// <summary>Keeps the players.</summary>
    public required string DataFolder { get; init; }

    /// <summary>What the content builder has made.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>Ends when the builder has made it. Until then the server shows its pages, and calls wait.</summary>
    public Task ContentIsMade { get; init; } = Task.CompletedTask;

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>None lets nobody in but this machine.</summary>
    public Door? Door { get; init; }

    /// <summary>People of the town join in where players are few. Tests of two players want nobody else.</summary>
    public bool HasTownspeople { get; init; } = true;

    /// <summary>So many games can be in rooms at once, and as many in the chat. Whoever comes then reads that it is full.</summary>
    public int MostLines { get; init; } = 2000;

    /// <inheritdoc cref="TownTrouble"/>
    public TownTrouble? Trouble { get; init; }

    /// <summary>Pictures for whoever draws. None offers none.</summary>
    public string? DrawingsFolder { get; init; }

    /// <summary>Older versions of the game are asked to update when they sign in.</summary>
    public Version OldestGame { get; init; } = new(0, 0);

    /// <summary>The cipher that the players' games use too.</summary>
    public required MessageSettings Messages { get; init; }

    /// <summary>Tests set the time by hand.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Gives a number from 0 up to, but not including, the one that it gets. Tests throw it by hand.</summary>
    public Func<int, int> Dice { get; init; } = RandomNumberGenerator.GetInt32;

    /// <summary>Takes a line for each call.</summary>
    public Action<string> Log { get; init; } = Console.WriteLine;
}
