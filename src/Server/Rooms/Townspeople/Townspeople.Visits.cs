/*
 * Fills the list that Watch searches when a room opens. Watch takes the first entry whose prefix
 * fits the lobby and asks only once for each room, so this must run before rooms open, and a
 * longer prefix must stand before a shorter one that it begins with.
 */
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

internal sealed partial class Townspeople
{
    /// <summary>Who comes where stands here, a line for each kind of room.</summary>
    public void AddVisits()
    {
        ActionParamSerializer.Register();
        PlayerLiveInfoSerializer.Register();
        MultiLivePraiseInfoSerializer.Register();
        LobbyActionParamSerializer.Register();
        Visit(MultiLiveMultiplayConst.LOBBY_NAME_PREFIX_PUBLIC, upTo: 4, first: 3, next: (1, 3), person => new MultiLiveTownsperson(person));
        Visit(MultiLiveMultiplayConst.LOBBY_NAME_RANDOM, upTo: 4, first: 3, next: (1, 3), person => new MultiLiveTownsperson(person));
        Visit(MultiLiveMultiplayConst.LOBBY_NAME_TOTALPOWER, upTo: 4, first: 3, next: (1, 3), person => new MultiLiveTownsperson(person));
        Visit(MultiLiveMultiplayConst.LOBBY_NAME_PRIVATE_ROOM, upTo: 4, first: 3, next: (1, 3), person => new MultiLiveTownsperson(person), onlyPublished: true);
        // Both kinds of plaza below share this one object, while each visit makes a townsperson of
        // its own.
        var squares = new PlazaSocieties(accounts, clock.Time);
        Visit("VLIVE_Public", upTo: 9, first: 0.5, next: (0.2, 0.6), person => new PlazaTownsperson(person, squares));
        Visit("VLIVE_Private", upTo: 9, first: 2, next: (3, 9), person => new PlazaTownsperson(person, squares), onlyPublished: true);
        Visit("VELMO_TEST_LOBBY", upTo: 4, first: 3, next: (1, 3), person => new Stroller(person));
    }
}
