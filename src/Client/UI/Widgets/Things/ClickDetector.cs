namespace Velmo.UI;

/// <summary>Takes touches for a control whose pictures do not.</summary>
public sealed class ClickDetector : TouchArea;
