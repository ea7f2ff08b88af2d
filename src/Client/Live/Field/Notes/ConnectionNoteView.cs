namespace Velmo;

/// <summary>Shows a point on a ribbon, which may lie between lanes too.</summary>
public sealed class ConnectionNoteView : LongNoteView;
