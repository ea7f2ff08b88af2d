/*
 * Parses its tag once after reading, which must happen before Create groups the rows by MusicTag.
 */
using Kt;

namespace Velmo;

/// <summary>Files a song under a list.</summary>
[MessagePackObject(true)]
public sealed class MasterMusicTag : IAfterRead
{
    public int musicId;
    public string? musicTag;
    public int seq;

    [IgnoreMember]
    public MusicTag MusicTag { get; set; }

    public void OnAfterDeserialize() => MusicTag = TextUtility.StringToEnum<MusicTag>(musicTag);
}
