namespace Velmo;

/// <summary>Somebody who can act in stories.</summary>
public sealed class ScriptPerson
{
    /// <summary>Of the 2D character.</summary>
    public int Id;

    /// <summary>First name, by which pages call them.</summary>
    public string Name = "";

    /// <summary>The bundle of their model in what they wear by day.</summary>
    public string Asset = "";

    /// <summary>With which the names of their movements begin: "w" or "m".</summary>
    public string Kind = "w";

    /// <summary>Besides what they wear by day: "stage".</summary>
    public string[] Clothes = [];

    /// <summary>Guests of all groups have calls that every story shares.</summary>
    public bool HasCalls;

    /// <summary>Whose name the game does not know by their number.</summary>
    public bool IsExtra;

    /// <param name="clothes">Empty: what they wear by day.</param>
    public string ModelIn(string clothes) => clothes.Length == 0 ? Asset : $"{Asset}_{clothes}";
}
