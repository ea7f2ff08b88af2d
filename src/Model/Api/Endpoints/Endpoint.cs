using System.Globalization;
using System.Runtime.CompilerServices;

namespace Velmo;

/// <summary>One call of the game's server. Client, server and tests read the same entry of <see cref="Endpoints"/>.</summary>
public abstract class Endpoint(Method method, string path, PlayerId player, string? tokenHeader, EndpointRoad road, string name)
{
    /// <summary>The class that makes this call in the client.</summary>
    public string Name { get; } = name;

    public Method Method { get; } = method;

    /// <summary>With the places of its values: "user/{userId}/deck/{deckId}".</summary>
    public string Path { get; } = path;

    public PlayerId Player { get; } = player;

    /// <summary>A header that proves who asks, beside those of every call.</summary>
    public string? TokenHeader { get; } = tokenHeader;

    public EndpointRoad Road { get; } = road;

    public abstract Type Request { get; }

    public abstract Type Response { get; }

    /// <summary>Whether a record travels to the server. Other calls with a body send an empty one.</summary>
    public bool SendsRecord => Request != typeof(EmptyRequest);

    /// <summary>
    /// The path with its values, in order. Each stays one piece of the path whatever it holds: "a/b" becomes "a%2Fb".
    /// </summary>
    /// <exception cref="ArgumentException">A value cannot be a piece of a path, or there are not as many values as places.</exception>
    public string PathFor(params ReadOnlySpan<object> values)
    {
        string[] pieces = Path.Split('{', '}');
        int places = pieces.Length / 2;
        if (values.Length != places) throw new ArgumentException($"{Name} takes {places} values, not {values.Length}");
        for (int i = 0; i < values.Length; i++) pieces[2 * i + 1] = ToPiece(values[i]);
        return string.Concat(pieces);
    }

    private string ToPiece(object value)
    {
        string text = Convert.ToString(value, CultureInfo.InvariantCulture)!;

        // These would make the path a shorter one, also when they are escaped.
        if (text is "" or "." or "..") throw new ArgumentException($"{Name} cannot ask for \"{text}\"");
        return Uri.EscapeDataString(text);
    }
}

/// <inheritdoc/>
/// <typeparam name="TRequest"><see cref="EmptyRequest"/> when no record travels to the server.</typeparam>
public sealed class Endpoint<TRequest, TResponse>(
    Method method,
    string path,
    PlayerId player = PlayerId.None,
    string? tokenHeader = null,
    EndpointRoad road = EndpointRoad.Api,
    [CallerMemberName] string name = "")
    : Endpoint(method, path, player, tokenHeader, road, name)
{
    public override Type Request => typeof(TRequest);

    public override Type Response => typeof(TResponse);
}
