namespace Velmo.Engine;

/// <summary>A weight on a spring. It follows parameters late and swings past.</summary>
public sealed class PuppetSpring
{
    /// <summary>The parameter that tells how far it is behind, within that parameter's range.</summary>
    public string target = "";

    /// <summary>What it follows: ids of parameters, and how much of each counts.</summary>
    public Dictionary<string, float> follows = [];

    /// <summary>The pull back for each unit that it is away. 95 is a fringe, 42 a long tail.</summary>
    public float stiffness;

    /// <summary>How soon it comes to rest.</summary>
    public float damping;
}
