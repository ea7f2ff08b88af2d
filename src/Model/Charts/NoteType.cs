/*
 * Default leaves a known type untouched when NoteInfo.Update merges marks.
 */
namespace Velmo;

public enum NoteType
{
    Default = 0,
    Critical = 1,
}
