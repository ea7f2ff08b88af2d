/*
 * Decodes the raw bytes of a compiled method body into a lazy sequence of opcodes with their
 * operands. In walks the bytes from front to back, SizeOf tells how many belong to each operand,
 * and tokens become members or texts through the method's module. Members found for code that is
 * not generic go into one cache that all threads share.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;

namespace Velmo.Content;

/// <summary>One step of compiled code.</summary>
/// <param name="Operand">A member, a text, or plain bytes: numbers, and how far it jumps.</param>
internal readonly record struct Instruction(OpCode Code, object? Operand)
{
    /// <summary>
    /// Opcode values are signed shorts, so two-byte codes are negative: ceq is -511. The cast gives
    /// 0xfe01, the key that In puts together from the bytes.
    /// </summary>
    private static readonly Dictionary<ushort, OpCode> Codes = typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => (ushort)code.Value);

    /// <summary>
    /// A token is unique only within its module, so the module is part of the key.
    /// </summary>
    private static readonly ConcurrentDictionary<(Module, int), MemberInfo> Members = [];

    public static IEnumerable<Instruction> In(MethodBase method, MethodBody body)
    {
        byte[] bytes = body.GetILAsByteArray()!;
        Type[]? ofType = method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
        Type[]? ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        // Has no step of its own: the body moves past the opcode, then past the operand.
        for (int at = 0; at < bytes.Length;)
        {
            ushort value = bytes[at++];
            if (value == 0xfe) value = (ushort)(0xfe00 | bytes[at++]);
            OpCode code = Codes[value];
            int size = SizeOf(code, bytes.AsSpan(at));
            yield return new Instruction(code, code.OperandType switch
            {
                OperandType.InlineNone or OperandType.InlineSig => null,
                OperandType.InlineString => method.Module.ResolveString(BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(at))),
                OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok or OperandType.InlineType =>
                    Resolve(method.Module, BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(at)), ofType, ofMethod),
                _ => new ArraySegment<byte>(bytes, at, size),
            });
            at += size;
        }
    }

    /// <summary>In generic code the same number means something else each time.</summary>
    private static MemberInfo Resolve(Module module, int token, Type[]? ofType, Type[]? ofMethod)
    {
        if (ofType is not null || ofMethod is not null) return module.ResolveMember(token, ofType, ofMethod)!;
        if (!Members.TryGetValue((module, token), out MemberInfo? member)) Members[(module, token)] = member = module.ResolveMember(token)!;
        return member;
    }

    /// <summary>
    /// A switch holds a count and then as many four-byte jumps: three targets take 4 + 4 * 3 = 16
    /// bytes. A wrong size would make In read operands as opcodes.
    /// </summary>
    private static int SizeOf(OpCode code, ReadOnlySpan<byte> operand) => code.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + (4 * BinaryPrimitives.ReadInt32LittleEndian(operand)),
        _ => 4,
    };
}
