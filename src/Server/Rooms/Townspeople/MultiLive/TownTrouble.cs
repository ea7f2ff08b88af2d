using Velmo.Multiplay;

namespace Velmo.Server;

/// <summary>For tests: somebody of a party who would say this next does something else.</summary>
public sealed record TownTrouble(MultiLivePlayerProperty.Status Instead, TownTrouble.Kind What)
{
    public enum Kind
    {
        Leaves,

        /// <summary>Stays connected and says nothing any more.</summary>
        FallsSilent,

        /// <summary>Says it, beside much that means nothing.</summary>
        TalksNonsense,
    }
}
