namespace Velmo.UI;

/// <summary>An image that takes its sprite from an atlas by name. A name that the atlas does not have is logged and shows nothing.</summary>
public class AtlasImage : Image
{
    private SpriteAtlas? atlas;
    private string spriteName = "";

    public SpriteAtlas? Atlas
    {
        get => atlas;
        set
        {
            atlas = value;
            if (spriteName.Length > 0) SpriteName = spriteName;
        }
    }

    /// <summary>Without an atlas only the name is kept.</summary>
    public string SpriteName
    {
        get => spriteName;
        set
        {
            spriteName = value;
            if (!atlas.IsAlive()) return;
            Sprite = UIUtility.GetSharedSprite(atlas, value);
            if (Sprite is null && value.Length > 0) LogUtility.LogError("{0} has no sprite {1}", atlas.Name, value);
        }
    }

    protected override void Draw(DrawList list)
    {
        if (spriteName.Length == 0 || Sprite.IsAlive()) base.Draw(list);
    }
}
