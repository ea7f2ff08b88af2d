using Velmo.Engine;

namespace Velmo.UI;

/// <summary>Takes its sprite by name from an atlas.</summary>
public class AtlasImage : Image
{
    private string spriteName = "";

    public SpriteAtlas? Atlas { get; set; }

    public string SpriteName
    {
        get => spriteName;
        set
        {
            spriteName = value;
            if (Atlas.IsAlive()) Sprite = Atlas.Find(value);
        }
    }
}
