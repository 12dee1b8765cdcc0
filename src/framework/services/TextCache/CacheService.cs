using System.Text.Json;
using Korvat.Core;
using Korvat.Security;
using Stage;

namespace Korvat.Util.Cache;

/// <summary>Keeps named texts as encrypted files, each with a version by which a caller tells whether its copy is current.</summary>
public sealed class CacheService : IService
{
    private const string IndexName = "cache";

    private List<string> _fileList = [];
    private CryptoService _cryptoService = null!;

    public void Initialize()
    {
        _cryptoService = ServiceLocator.Find<CryptoService>()!;
        LoadCache();
    }

    /// <exception cref="ArgumentException">The name would lead to another folder.</exception>
    public string GetPath(string fileName)
    {
        if (fileName.AsSpan().ContainsAny('/', '\\', ':') || fileName.Contains(".."))
            throw new ArgumentException($"'{fileName}' is no name for a cached text.", nameof(fileName));
        return Path.Combine(Folders.Data, fileName + ".dat");
    }

    public void LoadCache()
    {
        var index = GetPath(IndexName);
        _fileList = File.Exists(index) ? JsonSerializer.Deserialize<List<string>>(File.ReadAllBytes(index)) ?? [] : [];
    }

    public void SaveCache() => File.WriteAllBytes(GetPath(IndexName), JsonSerializer.SerializeToUtf8Bytes(_fileList));

    /// <summary>Stores the text without white space around it. The version follows the file, so that no old text counts as new.</summary>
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

    /// <summary>-1 when there is none.</summary>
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
            ? throw new ArgumentException($"The name '{name}' belongs to the index of the cache.", nameof(name))
            : GetPath(name);

    public static class PlayerPrefKeys
    {
        public static string GetCacheKey(string name) => "CACHE_" + name;
    }
}
