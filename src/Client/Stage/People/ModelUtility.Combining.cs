/*
 * Builds a person from loaded pieces. CombineChatacterModel makes copies of the face and body
 * templates, has Merge join their meshes and pictures through a shared CombinedModel, shows the
 * result with one new renderer and hangs the head pieces on its bones. Merge works on meshes and
 * materials alone, so it may run earlier on another thread. Throughout, the face is piece 0 and
 * the body the last; bones, bind poses, weights and picture offsets all rely on that one order.
 */
namespace Velmo;

/// <summary>A face and a body become one mesh with one material: a person is then drawn at once.</summary>
public static partial class ModelUtility
{
    /// <summary>
    /// The first entry decides the layout: texture coordinates and morph slides are computed from
    /// its offsets alone, and the other kinds are read with the same coordinates.
    /// </summary>
    private static readonly ValueName[] Pictures = [ShaderPropertyID.MAIN_TEX_ID, ShaderPropertyID.SHADOW_TEX_ID, ShaderPropertyID.VALUE_TEX_ID];

    /// <returns>None, and an error line, when a piece is damaged.</returns>
    public static CharacterModel? CombineChatacterModel(CharacterModelPartsGroup group, LiveCharacterModelData data, float height, SceneObject? parent)
    {
        // Declared outside the try so that the catch can destroy whichever copy already exists.
        SceneObject? face = null, body = null;
        try
        {
            face = group.Face.Prefab!.Create(parent);
            body = group.Body.Prefab!.Create(parent);
            SkinnedMeshRenderer faceRenderer = face.GetComponentInChildren<SkinnedMeshRenderer>()!;
            SkinnedMeshRenderer bodyRenderer = body.GetComponentInChildren<SkinnedMeshRenderer>()!;
            // Must precede the merge and CombineMesh, since both take the body's pictures or
            // material from this renderer.
            bodyRenderer.SharedMaterial = group.Body.Colour(bodyRenderer.SharedMaterial!);
            ModelCombineSetup(faceRenderer, bodyRenderer);
            // A model merged ahead is kept. Otherwise Wear may return one already known under this
            // name, and then these pieces go unused.
            group.Combined ??= CombinedModel.Wear(group.Name, PieceOf(faceRenderer), PieceOf(bodyRenderer));
            SkinnedMeshRenderer whole = CombineMesh(body, group.Combined, faceRenderer, bodyRenderer);
            // Only now may the old renderers go, as CombineMesh read their bones and material.
            // They must be gone before the count below: 1 is then the merged mesh alone, 2 means
            // something unmerged came with the body.
            faceRenderer.SceneObject.DestroyImmediate();
            bodyRenderer.SceneObject.DestroyImmediate();
            bool hasMore = body.GetComponentsInChildren<SkinnedMeshRenderer>().Count > 1;
            SpringBoneSetup(body);
            ConstraintSetup(body, height);
            // Pairs by position and stops at the shorter list, so null optionals hang nothing.
            foreach ((CharacterModelParts part, MasterCostume3DModelOptional optional) in group.Optionals.Zip(data.HeadCostumeOptionals ?? []))
                Hang(part, whole.RootBone!.SceneObject, optional.part ?? "");
            // Hands the merged model and worn pieces to the body before the finally block disposes
            // of the group; otherwise what is still shown would be released.
            group.GiveTo(body, hasMore);
            face.DestroyImmediate();
            CharacterModel model = body.AddComponent<CharacterModel>();
            model.Setup(height);
            // Comes after Setup, which applies the size and forgets the cached spring managers, so
            // those of the worn pieces are found too.
            model.ResetSpringBone();
            CharacterShadow.Create(body);
            body.Name = nameof(CharacterModel);
            return model;
        }
        catch (Exception error)
        {
            Log.Error($"The model {group.Name} cannot be put together: {error.Message}");
            face?.DestroyImmediate();
            body?.DestroyImmediate();
            return null;
        }
        finally
        {
            group.Dispose();
        }
    }

    /// <summary>Makes one mesh of several and one picture of each kind, on any thread. The first mesh's forms stay, and it must come first for them.</summary>
    internal static (Mesh Mesh, CombinedTextureInfo[] Pictures) Merge(ModelPiece[] pieces)
    {
        CombinedTextureInfo[] pictures = [.. Pictures.Select(id => CombineTexture(pieces, id))];
        var mesh = new Mesh { Name = "person", BindPoses = [.. pieces.SelectMany(static part => part.Mesh.BindPoses)] };
        // Positions go first, because OfAll measures every other list against them.
        mesh.SetPositions([.. pieces.SelectMany(static part => part.Mesh.Positions.ToArray())]);
        mesh.SetNormals(OfAll(pieces.SelectMany(static part => part.Mesh.Normals.ToArray())));
        mesh.SetColors(OfAll(pieces.SelectMany(static part => part.Mesh.Colors.ToArray())));
        mesh.SetUv(0, OfAll(CalculateCombinedUV(pieces, pictures)));
        List<int> triangles = [];
        List<BoneWeights> weights = [];
        int corners = 0, bones = 0;
        foreach ((Mesh part, _) in pieces)
        {
            // Corner numbers restart in each mesh. After a face of 100 corners, corner 5 of the
            // body becomes 105; bones are shifted likewise by the bind poses before them.
            foreach (int corner in part.Triangles) triangles.Add(corner + corners);
            foreach (BoneWeights hold in part.Weights) weights.Add(hold.After(bones));
            corners += part.Positions.Length;
            bones += part.BindPoses.Count;
        }

        mesh.SetTriangles([.. triangles]);
        mesh.SetWeights(OfAll(weights));
        mesh.MorphTargets = [.. pieces[0].Mesh.MorphTargets.Select(form => InWhole(form, pictures[0]))];
        return (mesh, pictures);

        T[] OfAll<T>(IEnumerable<T> values)
        {
            T[] all = [.. values];
            // Catches a piece that lacks a channel: normals for 100 of 300 corners would otherwise
            // slip onto the wrong ones.
            return all.Length == mesh.Positions.Length ? all : throw new InvalidDataException($"Only {all.Length} of {mesh.Positions.Length} corners have a {typeof(T).Name}");
        }
    }

    /// <summary>Lays the pictures that meshes have for a shader value above each other, the first at the bottom.</summary>
    public static CombinedTextureInfo CombineTexture(ModelPiece[] pieces, ValueName propertyId)
    {
        Texture[] sources = [.. pieces.Select(piece => piece.Material.Values.Texture(propertyId) ?? Texture.Clear)];
        // As wide as the widest, as high as all together: 1024x1024 and 512x512 give 1024x1536.
        var whole = new Texture(sources.Max(static it => it.Width), sources.Sum(static it => it.Height));
        var offsets = new Vector4[sources.Length];
        int below = 0;
        for (int i = 0; i < sources.Length; i++)
        {
            (int width, int height) = (sources[i].Width, sources[i].Height);
            // In that example the second picture gets (0, 0.667, 0.5, 0.333). Without the casts,
            // integer division would lose the fractions.
            offsets[i] = new Vector4(0, (float)below / whole.Height, (float)width / whole.Width, (float)height / whole.Height);
            whole.Write(new PixelArea(0, below, width, height), sources[i].AllPixels);
            below += height;
        }

        return new CombinedTextureInfo(propertyId, whole, offsets, [.. pieces.Select(static piece => ScaleOf(piece.Material))]);
    }

    /// <summary>
    /// Results follow the order of the merged corners. A scaled coordinate beyond 0 to 1 reaches
    /// into a neighbouring picture.
    /// </summary>
    public static Vector2[] CalculateCombinedUV(ModelPiece[] pieces, CombinedTextureInfo[] infos) =>
        [.. pieces.SelectMany((piece, i) => piece.Mesh.Uv(0).ToArray().Select(uv => infos[0].Place(i, uv)))];

    /// <summary>Shows what several renderers showed as one. Bones come from them, in their order.</summary>
    private static SkinnedMeshRenderer CombineMesh(SceneObject parent, CombinedModel combined, params SkinnedMeshRenderer[] renderers)
    {
        SkinnedMeshRenderer whole = new SceneObject("Face", parent).AddComponent<SkinnedMeshRenderer>();
        (whole.Mesh, whole.Bones, whole.RootBone) = (combined.Mesh, [.. renderers.SelectMany(static renderer => renderer.Bones)], renderers[0].RootBone);
        // Copied so that the merged pictures do not end up in the body's own material. Its other
        // values apply to the face as well.
        whole.SharedMaterial = renderers[^1].SharedMaterial!.Copy();
        foreach (CombinedTextureInfo picture in combined.Pictures) whole.SharedMaterial.Values.Set(picture.Id, picture.Texture);
        return whole;
    }

    private static ModelPiece PieceOf(SkinnedMeshRenderer renderer) => new(renderer.Mesh!, renderer.SharedMaterial!);

    private static Vector2 ScaleOf(Material material)
    {
        Vector4 scale = material.Values.Vector(ShaderPropertyID.MAIN_TEX_ST_ID);
        // An all-zero scale would draw every coordinate to one point, so it counts as no
        // repetition.
        return scale == default ? Vector2.One : new Vector2(scale.X, scale.Y);
    }

    /// <summary>The face comes first, so its corners keep their numbers; only what slides on its picture slides less far on the whole.</summary>
    private static MorphTarget InWhole(MorphTarget form, CombinedTextureInfo picture)
    {
        // Padded to start at corner 0: a form with First 40 and 10 moves gets 50 entries, the
        // first 40 zero.
        var moves = new Vector3[form.First + form.Moves.Length];
        var slides = new Vector2[form.Slides.IsEmpty ? 0 : moves.Length];
        form.Moves.CopyTo(moves.AsSpan(form.First));
        // A slide is a distance, not a place, so it is scaled without the offset: 0.3 upwards
        // becomes 0.2 when the face fills two thirds of the height.
        for (int i = 0; i < form.Slides.Length; i++) slides[form.First + i] = picture.Stretch(0, form.Slides[i]);
        return new MorphTarget(form.Name, moves, slides: slides);
    }

    private static void Hang(CharacterModelParts part, SceneObject skeleton, string carrier)
    {
        // A missing bone costs only this ornament; the person is still built.
        if (skeleton.FindDeep(carrier) is not { } bone)
        {
            Log.Error($"Nobody has the bone \"{carrier}\", which should carry something on the head");
            return;
        }

        SceneObject worn = part.Prefab!.Create(bone);
        (worn.Transform.LocalPosition, worn.Transform.LocalRotation) = (default, Quaternion.Identity);
        if (worn.GetComponentInChildren<SkinnedMeshRenderer>() is { } renderer) renderer.SharedMaterial = part.Colour(renderer.SharedMaterial!);
    }
}
