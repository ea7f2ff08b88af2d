/*
 * Turns the attachments of a skeleton file into ones that a skeleton can show. Build() goes
 * through the default skin and then the others; for each entry the kind decides what is made, with
 * a sprite from the atlases or a shape from ShapeOf. Rectangles and shapes take their numbers from
 * one counter that starts at 0, and the final count is returned with the skins.
 */
namespace Velmo.Engine;

/// <summary>Makes what skins hold ready to be shown, with the pictures of some atlases.</summary>
internal sealed class SkinBuilder(SkelSkin defaultSkin, List<SkelSkin> others, IReadOnlyList<SpriteAtlas> atlases, int slotCount, int boneCount)
{
    /// <summary>
    /// Keeps one shape for each attachment of the file, so that a linked mesh which inherits its
    /// parent's bends gets the parent's shape and number, and one BendTimeline moves both.
    /// </summary>
    private readonly Dictionary<SkelAttachment, SkeletonShape> shapes = [];
    private int shapeCount;

    /// <summary>The default one first.</summary>
    public (SkeletonSkin[] Skins, int ShapeCount) Build()
    {
        // Filling the array runs the lazy Select to its end, so shapeCount is final when the next
        // line reads it.
        SkeletonSkin[] skins = [Build(defaultSkin, SkelFile.DefaultSkinName), .. others.Select(skin => Build(skin, skin.name ?? ""))];
        return (skins, shapeCount);
    }

    private SkeletonSkin Build(SkelSkin file, string name)
    {
        var skin = new SkeletonSkin(name);
        foreach (SkelSkinSlot slot in file.slots)
        {
            SkeletonData.Checked(slot.slot, slotCount, "slot");
            // Kinds that yield null are left out, and a key that comes twice in a slot keeps the
            // later attachment.
            foreach (SkelSkinEntry entry in slot.attachments)
                if (Build(entry, slot.slot) is { } attachment) skin.Add(slot.slot, entry.key ?? "", attachment);
        }

        return skin;
    }

    private SkeletonAttachment? Build(SkelSkinEntry entry, int slot)
    {
        SkelAttachment file = entry.attachment;
        string name = file.name ?? entry.key ?? "";
        switch ((SkelAttachmentType)file.type)
        {
            case SkelAttachmentType.Region:
                return PictureAttachment.Rectangle(name, file, FindSprite(file, name), shapeCount++);
            case SkelAttachmentType.Mesh:
                return PictureAttachment.Mesh(name, file, file, ShapeOf(file), FindSprite(file, name));
            case SkelAttachmentType.LinkedMesh:
                // The parent is sought among the file's records, not among finished attachments,
                // so it may come later or in a skin not built yet. ShapeOf then makes its shape
                // early, and the parent's own entry finds it in shapes.
                SkelAttachment parent = FindParent(file, slot) ?? throw new InvalidDataException($"\"{name}\" leans on \"{file.parentMesh}\", which is no mesh");
                // Bent on its own, it has a number of its own.
                SkeletonShape shape = file.inheritDeform ? ShapeOf(parent) : CreateShape(parent);
                return PictureAttachment.Mesh(name, file, parent, shape, FindSprite(file, name));
            case SkelAttachmentType.BoundingBox:
                return new ShapeAttachment(name, ShapeOf(file));
            case SkelAttachmentType.Path:
                // One length is needed for every three vertices: 12 vertices need at least 4
                // lengths.
                if (file.lengths.Length < file.vertexCount / 3) throw new InvalidDataException($"the path \"{name}\" does not know its lengths");
                return new PathAttachment(name, ShapeOf(file), file);
            case SkelAttachmentType.Point:
                return new PointAttachment(name, new Vector2(file.x, file.y), file.rotation);
            case SkelAttachmentType.Clipping:
                return new ClippingAttachment(name, ShapeOf(file), SkeletonData.Checked(file.endSlot, slotCount, "slot"));
            default:
                return null;
        }
    }

    private SkeletonShape ShapeOf(SkelAttachment file)
    {
        if (!shapes.TryGetValue(file, out SkeletonShape? shape)) shapes[file] = shape = CreateShape(file);
        return shape;
    }

    private SkeletonShape CreateShape(SkelAttachment file) => new(file.vertices, file.vertexCount, boneCount, shapeCount++);

    /// <summary>
    /// The first atlas that has the picture wins. With none the sprite is null, and the attachment
    /// is made all the same.
    /// </summary>
    private Sprite? FindSprite(SkelAttachment file, string name) => atlases.Select(atlas => atlas.Find(file.path ?? name)).FirstOrDefault(static sprite => sprite is not null);

    private SkelAttachment? FindParent(SkelAttachment file, int slot)
    {
        // The parent must sit in the same slot and be a real mesh: a link to another linked mesh
        // finds nothing and ends in the exception above.
        SkelSkin? skin = file.parentSkin is null ? defaultSkin : others.Find(skin => skin.name == file.parentSkin);
        return skin?.slots.Where(it => it.slot == slot).SelectMany(static it => it.attachments)
            .FirstOrDefault(entry => entry.key == file.parentMesh && entry.attachment.type == (byte)SkelAttachmentType.Mesh)?.attachment;
    }
}
