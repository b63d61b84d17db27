using System.Globalization;
using System.Text.Json;
using Engine.Diagnostics;
using Engine.Files;

namespace Engine.Device;

/// <summary>Small values by key that outlast the program. They are written by <see cref="Save"/> and at the end.</summary>
public sealed class Preferences
{
    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    private readonly string? _file;
    private readonly EngineLog _log;
    private readonly Dictionary<string, string> _values;
    private bool _hasChanged;

    internal Preferences(string? folder, EngineLog log)
    {
        _file = folder is null ? null : Path.Combine(folder, "preferences.json");
        _log = log;
        _values = File.Exists(_file) ? Read(_file, log) : [];
    }

    public bool Has(string key) => _values.ContainsKey(key);

    public string GetText(string key, string fallback = "") => _values.GetValueOrDefault(key) ?? fallback;

    public int GetInt(string key, int fallback = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public void SetText(string key, string value)
    {
        _hasChanged |= _values.GetValueOrDefault(key) != value;
        _values[key] = value;
    }

    public void SetInt(string key, int value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));

    public void Delete(string key) => _hasChanged |= _values.Remove(key);

    public void DeleteAll()
    {
        _hasChanged |= _values.Count > 0;
        _values.Clear();
    }

    /// <summary>A disk that refuses is no reason to stop playing: it is tried again with the next call.</summary>
    public void Save()
    {
        if (_file is null || !_hasChanged)
        {
            return;
        }

        try
        {
            AtomicFile.Write(_file, JsonSerializer.SerializeToUtf8Bytes(_values, Indented), ownerOnly: true);
            _hasChanged = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            _log.Warning($"The preferences could not be written, and last only for this run. {exception.Message}");
        }
    }

    private static Dictionary<string, string> Read(string file, EngineLog log)
    {
        try
        {
            // Not by the serialiser, whose first use takes longer than opening the window.
            using var document = JsonDocument.Parse(File.ReadAllBytes(file));
            Dictionary<string, string> values = [];
            foreach (var member in document.RootElement.EnumerateObject())
            {
                values[member.Name] = member.Value.GetString() ?? "";
            }

            return values;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            var aside = file + ".damaged";
            File.Move(file, aside, overwrite: true);
            log.Warning($"The preferences are unreadable ({exception.Message}). Starting anew; they stay in {aside}.");
            return [];
        }
    }
}
