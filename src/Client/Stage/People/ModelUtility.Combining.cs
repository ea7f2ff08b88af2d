namespace Velmo;

/// <summary>A face and a body become one mesh with one material: a person is then drawn at once.</summary>
public static partial class ModelUtility
{
    private static readonly ValueName[] Pictures = [ShaderPropertyID.MAIN_TEX_ID, ShaderPropertyID.SHADOW_TEX_ID, ShaderPropertyID.VALUE_TEX_ID];

    /// <returns>None, and an error line, when a piece is damaged.</returns>
    public static CharacterModel? CombineChatacterModel(CharacterModelPartsGroup group, LiveCharacterModelData data, float height, SceneObject? parent)
    {
        SceneObject? face = null, body = null;
        try
        {
            face = group.Face.Prefab!.Create(parent);
            body = group.Body.Prefab!.Create(parent);
            SkinnedMeshRenderer faceRenderer = face.GetComponentInChildren<SkinnedMeshRenderer>()!;
            SkinnedMeshRenderer bodyRenderer = body.GetComponentInChildren<SkinnedMeshRenderer>()!;
            Colour(bodyRenderer, group.Body);
            ModelCombineSetup(faceRenderer, bodyRenderer);
            SkinnedMeshRenderer whole = CombineMesh(body, faceRenderer, bodyRenderer);
            faceRenderer.SceneObject.DestroyImmediate();
            bodyRenderer.SceneObject.DestroyImmediate();
            SpringBoneSetup(body);
            ConstraintSetup(body, height);
            foreach ((CharacterModelParts part, MasterCostume3DModelOptional optional) in group.Optionals.Zip(data.HeadCostumeOptionals ?? []))
                Hang(part, whole.RootBone!.SceneObject.FindDeep(optional.part ?? ""));
            face.DestroyImmediate();
            CharacterModel model = body.AddComponent<CharacterModel>();
            model.Setup(height);
            model.ResetSpringBone();
            CharacterShadow.Create(body);
            body.Name = nameof(CharacterModel);
            return model;
        }
        catch (Exception error)
        {
            Log.Error($"Somebody's model cannot be put together: {error}");
            face?.DestroyImmediate();
            body?.DestroyImmediate();
            return null;
        }
    }

    /// <summary>Makes one renderer of several. The first one's forms stay, and it must come first for them.</summary>
    public static SkinnedMeshRenderer CombineMesh(SceneObject parent, params SkinnedMeshRenderer[] renderers)
    {
        Mesh[] meshes = [.. renderers.Select(static renderer => renderer.Mesh!)];
        CombinedTextureInfo[] pictures = [.. Pictures.Select(id => CombineTexture(renderers, id))];
        var mesh = new Mesh { Name = parent.Name, BindPoses = [.. meshes.SelectMany(static part => part.BindPoses)] };
        mesh.SetPositions([.. meshes.SelectMany(static part => part.Positions.ToArray())]);
        mesh.SetNormals([.. meshes.SelectMany(static part => part.Normals.ToArray())]);
        mesh.SetColors([.. meshes.SelectMany(static part => part.Colors.ToArray())]);
        mesh.SetUv(0, CalculateCombinedUV(renderers, pictures));
        List<int> triangles = [];
        List<BoneWeights> weights = [];
        int corners = 0, bones = 0;
        foreach (Mesh part in meshes)
        {
            foreach (int corner in part.Triangles) triangles.Add(corner + corners);
            foreach (BoneWeights hold in part.Weights) weights.Add(hold.After(bones));
            corners += part.Positions.Length;
            bones += part.BindPoses.Count;
        }

        mesh.SetTriangles([.. triangles]);
        mesh.SetWeights([.. weights]);
        mesh.MorphTargets = [.. meshes[0].MorphTargets.Select(form => InWhole(form, pictures[0]))];

        SkinnedMeshRenderer whole = new SceneObject("Face", parent).AddComponent<SkinnedMeshRenderer>();
        (whole.Mesh, whole.Bones, whole.RootBone) = (mesh, [.. renderers.SelectMany(static renderer => renderer.Bones)], renderers[0].RootBone);
        whole.SharedMaterial = renderers[^1].SharedMaterial!.Copy();
        foreach (CombinedTextureInfo picture in pictures) whole.SharedMaterial.Values.Set(picture.Id, picture.Texture);
        whole.SceneObject.AddComponent<CombinedMesh>().Parts = [mesh, .. pictures.Select(static picture => picture.Texture)];
        return whole;
    }

    /// <summary>Lays the pictures that renderers have for a shader value above each other, the first at the bottom.</summary>
    public static CombinedTextureInfo CombineTexture(SkinnedMeshRenderer[] renderers, ValueName propertyId)
    {
        Texture[] sources = [.. renderers.Select(renderer => renderer.SharedMaterial!.Values.Texture(propertyId) ?? Texture.White)];
        var whole = new RenderTexture(sources.Max(static it => it.Width), sources.Sum(static it => it.Height)) { HasDepth = false };
        var offsets = new Vector4[sources.Length];
        float below = 0;
        for (int i = 0; i < sources.Length; i++)
        {
            offsets[i] = new Vector4(0, below / whole.Height, (float)sources[i].Width / whole.Width, (float)sources[i].Height / whole.Height);
            below += sources[i].Height;
            Print(sources[i], whole, offsets[i]);
        }

        return new CombinedTextureInfo(propertyId, whole, offsets, [.. renderers.Select(static renderer => ScaleOf(renderer.SharedMaterial!))]);
    }

    public static Vector2[] CalculateCombinedUV(SkinnedMeshRenderer[] renderers, CombinedTextureInfo[] infos) =>
        [.. renderers.SelectMany((renderer, i) => renderer.Mesh!.Uv(0).ToArray().Select(uv => infos[0].Place(i, uv)))];

    private static Vector2 ScaleOf(Material material)
    {
        Vector4 scale = material.Values.Vector(ShaderPropertyID.MAIN_TEX_ST_ID);
        return scale == default ? Vector2.One : new Vector2(scale.X, scale.Y);
    }

    private static void Print(Texture source, RenderTexture whole, Vector4 place)
    {
        var sheet = new Mesh();
        (float left, float low, float right, float high) = (place.X, place.Y, place.X + place.Z, place.Y + place.W);
        sheet.SetPositions([new(left, low, 0), new(right, low, 0), new(left, high, 0), new(right, high, 0)]);
        sheet.SetUv(0, [new(0, 0), new(1, 0), new(0, 1), new(1, 1)]);
        sheet.SetTriangles([0, 2, 1, 1, 2, 3]);
        var copy = new Material(Shader.Find("Velmo/Copy"));
        copy.Values.Set(ShaderPropertyID.MAIN_TEX_ID, source);
        GameLoop.Current.Graphics.Paint(sheet, whole, copy);
        sheet.DestroyImmediate();
    }

    /// <summary>The face comes first, so its corners keep their numbers; only what slides on its picture slides less far on the whole.</summary>
    private static MorphTarget InWhole(MorphTarget form, CombinedTextureInfo picture)
    {
        var moves = new Vector3[form.First + form.Moves.Length];
        var slides = new Vector2[form.Slides.IsEmpty ? 0 : moves.Length];
        form.Moves.CopyTo(moves.AsSpan(form.First));
        for (int i = 0; i < form.Slides.Length; i++) slides[form.First + i] = picture.Stretch(0, form.Slides[i]);
        return new MorphTarget(form.Name, moves, slides: slides);
    }

    private static void Hang(CharacterModelParts part, SceneObject? bone)
    {
        if (bone is null) return;
        SceneObject worn = part.Prefab!.Create(bone);
        (worn.Transform.LocalPosition, worn.Transform.LocalRotation) = (default, Quaternion.Identity);
        if (worn.GetComponentInChildren<SkinnedMeshRenderer>() is { } renderer) Colour(renderer, part);
    }

    private static void Colour(SkinnedMeshRenderer renderer, CharacterModelParts part)
    {
        if (!part.HasColorTexture) return;
        renderer.Material.Values.Set(ShaderPropertyID.MAIN_TEX_ID, part.ColorTexture);
        renderer.Material.Values.Set(ShaderPropertyID.SHADOW_TEX_ID, part.ShadowTexture);
    }
}
