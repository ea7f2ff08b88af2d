namespace Velmo;

/// <summary>Whether the server still serves the data that this game holds.</summary>
public enum AppState
{
    OK = 0,
    UpdateDataVersion = 1,
}
