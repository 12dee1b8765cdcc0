/*
 * Walks through a method's IL bytes and yields each instruction with its operand, for
 * CodeFingerprint to hash. It is lazy: bytes are decoded as the caller enumerates.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Talvo.Art;

/// <summary>Decodes the IL of a method.</summary>
internal static class IlReader
{
    private const byte TwoByteOpCodePrefix = 0xFE;

    /// <summary>
    /// Built by reflection from the static fields of OpCodes, one for each instruction.
    /// </summary>
    private static readonly Dictionary<short, OpCode> OpCodesByValue = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(opCode => opCode.Value);

    /// <summary>
    /// Metadata tokens, which shift whenever an assembly changes, are resolved to members and strings; other operands are hex.
    /// </summary>
    public static IEnumerable<(OpCode OpCode, object? Operand)> Read(MethodBase method)
    {
        // A method without a body, such as an abstract one, yields nothing.
        var il = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var typeArguments = method.DeclaringType?.GetGenericArguments();
        // Tokens in generic code can refer to type parameters, which need these arguments to
        // resolve. The check matters for constructors, where GetGenericArguments throws.
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (var at = 0; at < il.Length; )
        {
            // A two-byte code is joined with its prefix first: FE 01 becomes 0xFE01, which wraps
            // to a negative short, just as OpCode.Value stores it.
            var opCode = OpCodesByValue[(short)(il[at] == TwoByteOpCodePrefix ? il[at] << 8 | il[at + 1] : il[at])];
            at += opCode.Size;
            var size = OperandSize(opCode.OperandType, il, at);
            object? operand = opCode.OperandType switch
            {
                OperandType.InlineString => method.Module.ResolveString(BitConverter.ToInt32(il, at)),
                OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineType or OperandType.InlineTok =>
                    method.Module.ResolveMember(BitConverter.ToInt32(il, at), typeArguments, methodArguments),
                _ => Convert.ToHexString(il.AsSpan(at, size)),
            };
            yield return (opCode, operand);
            at += size;
        }
    }

    /// <summary>
    /// A switch holds a count and then four bytes per target, so three targets take 16 bytes. A
    /// wrong size would misread all later instructions.
    /// </summary>
    private static int OperandSize(OperandType type, byte[] il, int at) =>
        type switch
        {
            OperandType.InlineNone => 0,
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
            OperandType.InlineVar => 2,
            OperandType.InlineI8 or OperandType.InlineR => 8,
            OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(il, at),
            _ => 4,
        };
}
