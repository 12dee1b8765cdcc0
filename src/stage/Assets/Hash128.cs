using System.Security.Cryptography;
using System.Text;

namespace Stage;

/// <summary>A 128-bit hash that identifies a file version. It is stable across runs.</summary>
public readonly record struct Hash128
{
    private readonly UInt128 _value;

    private Hash128(UInt128 value) => _value = value;

    public static Hash128 Of(string text) =>
        new(System.Buffers.Binary.BinaryPrimitives.ReadUInt128BigEndian(SHA256.HashData(Encoding.UTF8.GetBytes(text))));

    /// <summary>32 hexadecimal digits.</summary>
    public override string ToString() => _value.ToString("x32");
}
