using Velmo.Engine;

namespace Velmo;

/// <summary>Where developers start: lists the scenes and opens them.</summary>
[Scene("Lists the scenes and opens them")]
public sealed class Bootstrap : Component
{
}
