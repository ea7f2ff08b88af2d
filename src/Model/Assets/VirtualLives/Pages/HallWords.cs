namespace Velmo;

/// <summary>What pages of concerts can say beyond the words of stories. The builder writes it down, so that the game reads pages, too.</summary>
public sealed class HallWords
{
    public ScriptWords Story = new();

    /// <summary>"gold", "blue": colours of lamps.</summary>
    public Dictionary<string, Color> Lights = [];

    /// <summary>"no", "few", "half", "all": how many lamps burn.</summary>
    public Dictionary<string, float> Amounts = [];

    /// <summary>"murmurs", "cheers": how the crowd moves, how loudly it talks and how loudly it calls.</summary>
    public Dictionary<string, CrowdMood> Crowd = [];

    public sealed class CrowdMood
    {
        /// <summary>Of the table of movements.</summary>
        public int Motion;

        public float Murmur;
        public float Cheer;
    }
}
