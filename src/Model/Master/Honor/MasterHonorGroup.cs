/*
 * Names a group of honors and keeps its kind as text, with constants for three such words.
 */
namespace Velmo;

/// <summary>What an honor is given for.</summary>
[MessagePackObject(true)]
public sealed class MasterHonorGroup
{
    public const string TYPE_CHARACTER = "character";
    public const string TYPE_ACHIEVEMENT = "achievement";
    public const string TYPE_EVENT = "event";

    public int id;
    public string? honorType;
    public string? name;
}
