/*
 * Keeps the client's folders in their order by comparing what the compiled types use with where
 * their sources lie. LayersOfTypes reads the declarations under src/Client and gives each name its
 * layer. Used then gathers, by reflection and from the IL of the method bodies, the types each
 * type refers to. References to a higher layer are written as lines and must match Known exactly,
 * so the test needs both the built client and its sources.
 */
using System.Buffers.Binary;
using System.Collections.Frozen;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Velmo.Client.Tests;

/// <summary>The folders of the client lie on each other, and code knows only what lies beside or below it.</summary>
public sealed partial class LayersTests
{
    /// <summary>
    /// DeclaredOnly leaves inherited members to the type that declares them; otherwise a base's
    /// references would be held against each of its heirs.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>From the ground up, as docs/README.md draws them.</summary>
    private static readonly string[] Layers =
        ["Common", "Data", "Assets", "Media", "UI", "Net", "Stage", "Live", "Multiplay", "Features", "App", "Debug"];

    /// <summary>References that run up all the same. The list gets shorter, never longer.</summary>
    private static readonly string[] Known =
    [
        "Assets/AssetManager: ScreenLayerNetworkIndicator, ScreenManager",
        "Common/CharacterUtility: AssetBundleManager, MasterDataManager, SoundManager",
        "Common/Dates: CustomText",
        "Common/FilmedImage: ScreenManager",
        "Common/SoundTrack: SoundManager",
        "Data/MasterDataManager: APICore, APICoreParam, APIExecutor, Common1ButtonDialog, GetSuiteMasterAPI, ScreenManager",
        "Data/UserDataManager: ChallengeLiveBootData, ChallengeLiveResultData, DeckUtility, FreeLiveBootData, FreeLiveResultData, HonorUtility, MultiLiveBootData, MultiLiveResultData, NetContext, ScreenLayerInsertNoti, ScreenManager, VirtualLiveBootData",
        "Data/UserResourceFactory: HonorUtility, UIPartsCardThumbnail, UIPartsItemThumbnail, UIPartsThumbnail",
        "Features/InheritTopDialog: SocialManager",
        "Live/BaseLiveController: BootAssetUtility, LiveTransitioner",
        "Live/EntryPoint: VirtualLiveController",
        "Live/FreeLiveBootData: DeckUtility",
        "Live/LiveDeckData: CardViewDataBase, DeckUtility, HonorUtility",
        "Live/LiveDeckMember: CardViewDataBase",
        "Live/LiveSingers: Model2DLoaderBase, Model2DModelLoader",
        "Live/MultiLiveController: MultiLiveInGameController, MultiplayManager, MultiplayUtility, OutGameBootData, OutGameController",
        "Live/MultiLiveWaitingDialog: MultiplayUtility",
        "Live/MusicInfoView: MusicUtility",
        "Live/MusicVideoController: OutGameBootData, OutGameController",
        "Live/SkillTextView: CardViewDataBase",
        "Live/SoloLiveController: OutGameBootData, OutGameController",
        "Media/UIMovieTexture: CustomRawImage",
        "Multiplay/MultiLiveFormation: CostumeUtility, DeckUtility",
        "Multiplay/MultiLiveMatchingController: CostumeUtility, DeckUtility",
        "Multiplay/MultiLiveUtility: MusicViewDataBase, ScreenLayerLiveLoadingBase",
        "Multiplay/MultiplayManager: VelmoSmartBeat",
        "Multiplay/ShownPlayer: DeckUtility",
        "Multiplay/VirtualLiveMultiplayBase: ReconnectDialog",
        "Net/HonorMissionDataService: StampUtility",
        "Stage/LiveCharacterModelData: CostumeUtility",
        "Stage/LiveModelData: CardViewDataBase, DeckUtility, LiveDeckData, LiveDeckMember",
        "Stage/Penlight: PenlightColorData",
        "Stage/StageFactory: StageModelData",
        "UI/ColorFader: AreaSpriteRenderer, SkeletonModel",
        "UI/SceneEntryPoint: VelmoSingletonManager",
        "UI/ScreenLayerHeader: BoostRecoveryMethodSelectDialog, MenuDialog",
        "UI/ScreenLayerLoading: NewsDialog",
        "UI/ScreenManager: APIExecutor, AreaController, ScreenLayerArea",
        "UI/UIPartsMusicLevelUnit: DifficultyColors",
        "UI/UIUtility: APIExecutor, LiveTransitioner, PutTopicAPI, TransitionType",
        "UI/VelmoTransitionController: VelmoAreaTransitionPlayMark",
    ];

    /// <summary>
    /// Value is a signed short, and codes of two bytes would be negative: 0xFE01 is -511. Going
    /// through ushort gives 65025, the key that Tokens puts together.
    /// </summary>
    private static readonly FrozenDictionary<int, OpCode> Codes = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!).ToFrozenDictionary(static code => (int)(ushort)code.Value);

    [Fact]
    public void No_new_reference_runs_up()
    {
        Dictionary<string, int> layers = LayersOfTypes();
        Assembly client = typeof(ScreenManager).Assembly;
        // Types outside the layers and those of other assemblies drop out. Grouping brings nested
        // types together under their outermost one, and the ordinal order makes each line come out
        // the same as in Known.
        string[] up =
        [
            .. from type in client.GetTypes()
               let user = NameOf(type)
               where layers.ContainsKey(user)
               from used in Used(type).Where(it => it.Assembly == client).Select(NameOf)
               where layers.TryGetValue(used, out int layer) && layer > layers[user]
               group used by $"{Layers[layers[user]]}/{user}" into one
               orderby one.Key
               select $"{one.Key}: {string.Join(", ", one.Distinct().Order(StringComparer.Ordinal))}",
        ];
        // Whole lines are compared, both ways. A type that gains or loses one name shows up twice,
        // as new and as was, and a line in Known that is no longer true fails the test too.
        string[] changes = [.. up.Except(Known).Select(static it => "new: " + it), .. Known.Except(up).Select(static it => "was: " + it)];
        Assert.True(changes.Length == 0, string.Join('\n', changes));
    }

    private static Dictionary<string, int> LayersOfTypes()
    {
        // Starts from this source's own folder, tests/Client, and climbs two folders up, so the
        // working directory does not matter.
        string client = Path.Join(Path.GetDirectoryName(SourceFile()), "../../src/Client");
        var layers = new Dictionary<string, int>();
        for (int layer = 0; layer < Layers.Length; layer++)
        {
            // Layers are gone through from the ground up and TryAdd keeps the first find: a name
            // declared in two layers, as a partial type may be, counts for the lower one.
            foreach (string file in Directory.EnumerateFiles(Path.Join(client, Layers[layer]), "*.cs", SearchOption.AllDirectories))
                foreach (Match type in Declaration().Matches(File.ReadAllText(file))) layers.TryAdd(type.Groups[1].Value, layer);
        }

        return layers;
    }

    /// <summary>As its file bears it: without arguments, and of the outermost type.</summary>
    private static string NameOf(Type type)
    {
        while (type.DeclaringType is { } outer) type = outer;
        // Reflection adds the number of type arguments to a generic name, as in List`1, while the
        // source has List alone.
        return type.Name.Split('`')[0];
    }

    /// <summary>
    /// Gathers base, interfaces, fields, signatures and bodies, static constructors included.
    /// OfType drops the nulls that interfaces have as base and constructors as return type.
    /// Repeated types are left in, since the query makes names distinct.
    /// </summary>
    private static IEnumerable<Type> Used(Type type)
    {
        IEnumerable<Type?> direct =
        [
            type.BaseType, .. type.GetInterfaces(), .. type.GetFields(Own).Select(static it => it.FieldType),
            .. type.GetMethods(Own).Cast<MethodBase>().Concat(type.GetConstructors(Own)).SelectMany(Used),
        ];
        return direct.OfType<Type>().SelectMany(Parts);
    }

    /// <summary>A list of cards is made of a list and of cards.</summary>
    private static IEnumerable<Type> Parts(Type type) =>
        type.HasElementType ? Parts(type.GetElementType()!) : type.GetGenericArguments().SelectMany(Parts).Prepend(type);

    /// <summary>
    /// The signature comes first, then locals, then what the code names. Abstract methods have no
    /// body and end after their signature.
    /// </summary>
    private static IEnumerable<Type?> Used(MethodBase method)
    {
        foreach (ParameterInfo parameter in method.GetParameters()) yield return parameter.ParameterType;
        yield return (method as MethodInfo)?.ReturnType;
        if (method.GetMethodBody() is not { } body) yield break;
        foreach (LocalVariableInfo local in body.LocalVariables) yield return local.LocalType;

        // A token inside generic code may speak of T. ResolveMember can make sense of it only with
        // the arguments of the type and the method around it.
        Type[] ofType = method.DeclaringType!.GetGenericArguments(), ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        foreach (int token in Tokens(body.GetILAsByteArray()!))
        {
            MemberInfo member = method.Module.ResolveMember(token, ofType, ofMethod)!;
            // A token for a type gives that type; one for a method or field gives the type that
            // declares it.
            yield return member as Type ?? member.DeclaringType;
            // In a call such as Get<Card>(), Card appears only as an argument of the method, so it
            // has to be taken from there.
            if (member is not MethodInfo { IsGenericMethod: true } called) continue;
            foreach (Type argument in called.GetGenericArguments()) yield return argument;
        }
    }

    /// <summary>Of all types, fields and methods that the code names.</summary>
    private static IEnumerable<int> Tokens(byte[] code)
    {
        // The loop has no step of its own: each round reads one operation and moves past its
        // operand. One wrong length would make operands be read as operations from there on.
        for (int at = 0; at < code.Length;)
        {
            // 0xFE announces a second byte. For FE 01, ++at moves on to the 01 and the key is
            // 0xFE01; the at++ below then passes the last byte of either kind.
            OpCode operation = Codes[code[at] == 0xFE ? 0xFE00 | code[++at] : code[at]];
            at++;
            switch (operation.OperandType)
            {
                case OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok or OperandType.InlineType:
                    // Only these four kinds are handed out. Strings and signatures have tokens as
                    // well, but ResolveMember does not take them, so they are merely passed over.
                    yield return BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at));
                    at += 4;
                    break;
                // A count comes first, then as many targets of four bytes: three targets take 4 +
                // 12 = 16 bytes.
                case OperandType.InlineSwitch: at += 4 + (4 * BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at))); break;
                case OperandType.InlineNone: break;
                case OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar: at++; break;
                case OperandType.InlineVar: at += 2; break;
                case OperandType.InlineI8 or OperandType.InlineR: at += 8; break;
                // What is left has four bytes: long branches, whole numbers, strings, signatures
                // and short floats.
                default: at += 4; break;
            }
        }
    }

    /// <summary>
    /// The compiler fills in the path of the calling source, so it has to be called without an
    /// argument, and the sources must still lie where they were built.
    /// </summary>
    private static string SourceFile([CallerFilePath] string path = "") => path;

    /// <summary>
    /// Bound to the start of a line, so indented, nested types are not found; NameOf leads those to
    /// their outer type anyway. In "public readonly record struct Way" the words before struct
    /// count as modifiers, and group 1 is Way. A delegate has its return type before the name.
    /// </summary>
    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|interface|enum|record|delegate [\w<>?.\[\], ]+) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration();
}
