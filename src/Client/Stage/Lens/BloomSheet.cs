namespace Velmo;

/// <summary>
/// Where the copies of a picture lie on one sheet: the first below, the others above it from left to right. Around each is a margin, so that
/// a blur doesn't mix them.
/// </summary>
internal sealed class BloomSheet
{
    private const int Margin = 7;

    public BloomSheet(int width, int height)
    {
        ScreenSize[] sizeList = [.. Enumerable.Range(0, Bloom.DownCount).Select(level => new ScreenSize(width >> level, height >> level))];
        Size = new ScreenSize(width + 2 * Margin, height + sizeList[1].Height + 4 * Margin);
        var sheet = new Vector2(Size.Width, Size.Height);
        Vector2 margin = new Vector2(Margin) / sheet;
        var levels = new BloomTextureInfo[Bloom.DownCount];
        Infos = levels;
        Place(0, margin.X, margin.Y);
        float above = Above(0);
        Place(1, margin.X, above);
        Place(2, RightOf(1), above);
        Place(3, RightOf(1), Above(2));
        Place(4, RightOf(2), above);
        Place(5, RightOf(4), above);
        Place(6, RightOf(4), Above(5));

        float Above(int level) => levels[level].TextureMap.Max.Y + 2 * margin.Y;
        float RightOf(int level) => levels[level].TextureMap.Max.X + 2 * margin.X;
        void Place(int level, float x, float y)
        {
            (int w, int h) = sizeList[level];
            levels[level] = new BloomTextureInfo(w, h, new Rect(new Vector2(x, y), new Vector2(w, h) / sheet));
        }
    }

    public ScreenSize Size { get; }

    public IReadOnlyList<BloomTextureInfo> Infos { get; }

    /// <summary>
    /// Paints a picture onto all its places. Channel 1 holds each quad's level, and what it is for: 0 clears the sheet, 1 adds a copy.
    /// </summary>
    public Mesh CreateTextureToSheetMesh() => CreateMesh(static info => (info.Vertices, BloomTextureInfo.Whole), clears: 0, adds: 1);

    /// <summary>Paints all copies over one another, each as large as the target. Here 1 clears and 0 adds.</summary>
    public Mesh CreateSheetToTextureMesh() => CreateMesh(static info => (BloomTextureInfo.Whole, info.Vertices), clears: 1, adds: 0);

    private Mesh CreateMesh(Func<BloomTextureInfo, (Vector2[] Places, Vector2[] Texels)> quadOf, float clears, float adds)
    {
        List<Vector3> places = [];
        List<Vector2> texels = [], levels = [];
        List<int> triangles = [];
        Add(BloomTextureInfo.Whole, BloomTextureInfo.Whole, new Vector2(0, clears));
        for (int level = 0; level < Infos.Count; level++)
        {
            (Vector2[] to, Vector2[] from) = quadOf(Infos[level]);
            Add(to, from, new Vector2(level, adds));
        }

        var mesh = new Mesh();
        mesh.SetPositions([.. places]);
        mesh.SetUv(0, [.. texels]);
        mesh.SetUv(1, [.. levels]);
        mesh.SetTriangles([.. triangles]);
        return mesh;

        void Add(Vector2[] to, Vector2[] from, Vector2 level)
        {
            int first = places.Count;
            triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
            places.AddRange(to.Select(static it => new Vector3(it, 0)));
            texels.AddRange(from);
            levels.AddRange([level, level, level, level]);
        }
    }
}
