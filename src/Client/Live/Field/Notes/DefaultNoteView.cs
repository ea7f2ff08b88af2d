namespace Velmo;

/// <summary>Shows a tap.</summary>
public sealed class DefaultNoteView : BaseNoteView;
