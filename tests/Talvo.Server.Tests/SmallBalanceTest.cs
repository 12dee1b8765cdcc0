namespace Talvo.Server.Tests;

/// <summary>Base class for server tests that use the <see cref="SmallBalance"/>.</summary>
public abstract class SmallBalanceTest : ServerTest
{
    protected SmallBalanceTest()
    {
        var packed = Directory.CreateDirectory(Path.Combine(Folder, "packed")).FullName;
        File.Copy(Path.Combine(Packed, "languages.json"), Path.Combine(packed, "languages.json"));
        SmallBalance.WriteTo(Path.Combine(packed, "balance.json"));
        Packed = packed;
    }
}
