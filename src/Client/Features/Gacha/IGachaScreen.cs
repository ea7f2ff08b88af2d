namespace Velmo;

/// <summary>A screen that a draw leads through. It gets what was drawn, and how, before it begins.</summary>
public interface IGachaScreen
{
    void SetData(UserGachaResponse response, MasterGachaBehavior behaviour);
}
