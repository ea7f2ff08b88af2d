namespace Velmo.Engine;

/// <summary>
/// Sprites by name. Small pictures can be packed side by side onto its pages: sprites of one page share their draw calls.
/// </summary>
public sealed class SpriteAtlas(int pageSize = 2048) : EngineObject
{
    /// <summary>Each picture's edge goes on for so many texels, so that no neighbour shines in, also at a quarter of the size.</summary>
    private const int Rim = 4;

    private readonly Dictionary<string, Sprite> byName = [];
    private readonly List<Sprite> sprites = [];
    private readonly List<Texture> pages = [];
    private ShelfPacker packer = new(0, 0);
    private Sprite? white;

    public IReadOnlyList<Sprite> Sprites => sprites;

    /// <summary>A white dot on a page, for plain boxes among the sprites.</summary>
    public Sprite White => white ??= PackWhite();

    /// <summary>The first sprite that was added under this name.</summary>
    public Sprite? Find(string name) => byName.GetValueOrDefault(name);

    public void Add(Sprite sprite)
    {
        sprites.Add(sprite);
        byName.TryAdd(sprite.Name, sprite);
    }

    /// <summary>
    /// Copies a sprite's picture onto a page and adds the sprite made of it. A picture that was uploaded already, or that is too large,
    /// stays where it is. The tallest first wastes the least room.
    /// </summary>
    public Sprite Pack(Sprite sprite)
    {
        Sprite packed = Copy(sprite) ?? sprite;
        Add(packed);
        return packed;
    }

    private protected override void OnLeave()
    {
        foreach (Texture page in pages) page.DestroyImmediate();
    }

    private Sprite? Copy(Sprite sprite)
    {
        PixelArea from = sprite.Area;
        if (sprite.Texture.WholePicture is not { } pixels || sprite.Texture.Format != TextureFormat.Rgba8) return null;
        if (from.Width + 2 * Rim > pageSize || from.Height + 2 * Rim > pageSize) return null;
        if (!packer.TryPlace(from.Width + 2 * Rim, from.Height + 2 * Rim, out PixelArea room))
        {
            packer = new ShelfPacker(pageSize, pageSize);
            pages.Add(new Texture(pageSize, pageSize) { Name = $"{Name} {pages.Count + 1}", MipmapLevels = 2 });
            packer.TryPlace(from.Width + 2 * Rim, from.Height + 2 * Rim, out room);
        }

        byte[] rows = new byte[room.Width * room.Height * 4];
        for (int y = 0; y < room.Height; y++)
        {
            int fromY = from.Y + Math.Clamp(y - Rim, 0, from.Height - 1);
            for (int x = 0; x < room.Width; x++)
            {
                int fromX = from.X + Math.Clamp(x - Rim, 0, from.Width - 1);
                pixels.AsSpan((fromY * sprite.Texture.Width + fromX) * 4, 4).CopyTo(rows.AsSpan((y * room.Width + x) * 4));
            }
        }

        pages[^1].Write(room, rows);
        return new Sprite(pages[^1], new PixelArea(room.X + Rim, room.Y + Rim, from.Width, from.Height))
        {
            Name = sprite.Name, PixelsPerUnit = sprite.PixelsPerUnit, Pivot = sprite.Pivot, Border = sprite.Border,
        };
    }

    private Sprite PackWhite()
    {
        var dot = new Texture(1, 1);
        dot.Write([255, 255, 255, 255]);
        return Copy(new Sprite(dot) { PixelsPerUnit = 1 })!;
    }
}
