/*
 * Fires at the time of the last note the fever covers.
 */
namespace Velmo;

public sealed class FeverEndEvent(in MusicScoreInfo musicScoreInfo) : EventBase(musicScoreInfo);
