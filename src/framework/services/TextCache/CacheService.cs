using System.Text.Json;
using Korvat.Core;
using Korvat.Security;
using Stage;

namespace Korvat.Util.Cache;

/// <summary>Caches named strings as encrypted files, each with a version number for checking whether it is current.</summary>
public sealed class CacheService : IService
{
    private const string IndexName = "cache";

    private List<string> _fileList = [];
    private CryptoService _cryptoService = null!;

    public void Initialize()
    {
        _cryptoService = ServiceLocator.Get<CryptoService>();
        LoadCache();
    }

    /// <exception cref="ArgumentException">The name points outside the data folder.</exception>
    public string GetPath(string fileName)
    {
        if (fileName.AsSpan().ContainsAny('/', '\\', ':') || fileName.Contains(".."))
            throw new ArgumentException($"'{fileName}' is not a valid cache file name.", nameof(fileName));
        return Path.Combine(Folders.Data, fileName + ".dat");
    }

    public void LoadCache()
    {
        var index = GetPath(IndexName);
        _fileList = File.Exists(index) ? JsonSerializer.Deserialize<List<string>>(File.ReadAllBytes(index)) ?? [] : [];
    }

    public void SaveCache() => File.WriteAllBytes(GetPath(IndexName), JsonSerializer.SerializeToUtf8Bytes(_fileList));

    /// <summary>Stores the trimmed string. The version is written after the file, so stale content never gets a new version.</summary>
    public void AddTextFile(string name, string text, int version)
    {
        File.WriteAllBytes(GetTextPath(name), _cryptoService.EncryptStringAESToBytes(text.Trim()));
        Preferences.SetInt(PlayerPrefKeys.GetCacheKey(name), version);
        _fileList.Add(name);
        SaveCache();
    }

    public void RemoveTextFile(string name)
    {
        File.Delete(GetTextPath(name));
        Preferences.Delete(PlayerPrefKeys.GetCacheKey(name));
        _fileList.Remove(name);
        SaveCache();
    }

    public void ClearCache()
    {
        while (_fileList.Count > 0)
            RemoveTextFile(_fileList[^1]);
        SaveCache();
    }

    /// <summary>Returns -1 if the file is not cached.</summary>
    public int GetTextFileVersion(string name) => Preferences.GetInt(PlayerPrefKeys.GetCacheKey(name), -1);

    public string? GetTextFile(string name)
    {
        var path = GetTextPath(name);
        if (!File.Exists(path))
            return null;
        using var reader = new BinaryReader(File.OpenRead(path));
        return _cryptoService.DecryptBytesAES(ReadAllBytes(reader));
    }

    public static byte[] ReadAllBytes(BinaryReader reader)
    {
        using var bytes = new MemoryStream();
        reader.BaseStream.CopyTo(bytes);
        return bytes.ToArray();
    }

    private string GetTextPath(string name) =>
        name.Equals(IndexName, StringComparison.OrdinalIgnoreCase)
            ? throw new ArgumentException($"The name '{name}' is reserved for the cache index.", nameof(name))
            : GetPath(name);

    public static class PlayerPrefKeys
    {
        public static string GetCacheKey(string name) => "CACHE_" + name;
    }
}
