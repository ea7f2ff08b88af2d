namespace Velmo;

/// <summary>Tells how a hand's own delay is measured.</summary>
public sealed class TapTimingAdjustDescriptionDialog : Common2ButtonDialog;
