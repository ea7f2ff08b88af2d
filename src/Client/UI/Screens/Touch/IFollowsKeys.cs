namespace Velmo;

/// <summary>Belongs to a camera that can show more of its world than the window holds, or to what lies over that world and moves with it.</summary>
public interface IFollowsKeys
{
    /// <summary>The ring lies round something here, in pixels: there may be more behind it. Asked for in every frame.</summary>
    /// <param name="isHidden">The ring only shall come there: it has to be brought out to the middle.</param>
    void FollowKeys(Vector2 place, bool isHidden = false);
}
