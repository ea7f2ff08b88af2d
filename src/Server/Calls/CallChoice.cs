using Microsoft.AspNetCore.WebUtilities;

namespace Velmo.Server;

/// <summary>One of the calls that share verb and path, told apart by fixed words in the query such as "behavior=exchange".</summary>
internal sealed class CallChoice(Endpoint endpoint)
{
    public Endpoint Endpoint { get; } = endpoint;

    public IReadOnlyList<(string Name, string Value)> Conditions { get; } =
    [
        .. from pair in QueryHelpers.ParseQuery(endpoint.Path.Contains('?') ? endpoint.Path[endpoint.Path.IndexOf('?')..] : "")
           where !pair.Value.ToString().StartsWith('{')
           select (pair.Key, pair.Value.ToString()),
    ];

    public bool Fits(IQueryCollection query) => Conditions.All(condition => query[condition.Name] == condition.Value);
}
