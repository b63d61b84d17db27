using System.Security.Cryptography;
using System.Text;
using Engine;
using Engine.Device;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>
/// What this device knows about one stored document. A change that cannot be sent in time is left in the preferences,
/// and is taken up by the next start unless another device has written meanwhile.
/// </summary>
internal sealed class SaveState(CommonEntityKey entity, string name)
{
    private readonly Preferences _preferences = Application.Current.Preferences;
    private readonly string _key = $"UnsentSave_{entity.Id}_{name}";

    /// <summary>Fingerprints of the text last known to be stored, and of those sent since, which may have arrived.</summary>
    private readonly HashSet<string> _ownTexts = [];
    private string? _savedJson;

    public bool IsSaved(string json) => json == _savedJson;

    /// <summary>Returns the change that an earlier run left on top of this very text, if there is one.</summary>
    public string? OnLoaded(string? storedText, string? json)
    {
        Know(storedText, json);
        if (ReadUnsent() is { Replaces: { } replaced } unsent && unsent.Json != json && _ownTexts.Overlaps(replaced))
        {
            return unsent.Json;
        }

        DropUnsent();
        return null;
    }

    public void OnSending(string text)
    {
        _ownTexts.Add(Fingerprint(text));
        _savedJson = null;
    }

    public void OnSent(string text, string json)
    {
        Know(text, json);
        if (ReadUnsent()?.Json == json)
        {
            DropUnsent();
        }
    }

    /// <summary>Leaves the document on this machine, unless the backend has it.</summary>
    public void KeepIfUnsent(string json)
    {
        if (IsSaved(json))
        {
            DropUnsent();
            return;
        }

        _preferences.KeepRecord(_key, new Unsent(json, [.. _ownTexts]));
    }

    public void DropUnsent() => _preferences.DropRecord(_key);

    private static string Fingerprint(string? text) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text ?? "")), 0, 12);

    private void Know(string? storedText, string? json)
    {
        _ownTexts.Clear();
        _ownTexts.Add(Fingerprint(storedText));
        _savedJson = json;
    }

    private Unsent? ReadUnsent() => _preferences.FindRecord<Unsent>(_key);

    private sealed record Unsent(string? Json, string[]? Replaces);
}
