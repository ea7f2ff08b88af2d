/*
 * Fires where the fever itself begins, after its charging stretch.
 */
namespace Velmo;

public sealed class FeverStartEvent(in MusicScoreInfo musicScoreInfo) : EventBase(musicScoreInfo);
