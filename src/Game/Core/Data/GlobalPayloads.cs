using System.Security.Cryptography;
using Engine;
using Engine.Reactive;
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Named texts about this run that go with every log record and backend request, and that screens can show.</summary>
public sealed class GlobalPayloads
{
    public const string MatchIdName = "MatchId";
    public const string MatchRegionName = "MatchRegion";
    public const string GameModeName = "GameMode";
    public const string MatchConfigName = "MatchConfig";
    public const string RandomSeed = "RandomSeed";
    public const string LevelDifficulty = "LevelDifficulty";

    private readonly Dictionary<string, string> _customTags = [];
    private readonly Dictionary<string, ReactiveProperty<string>> _models = [];
    private readonly LogAttributesSource _logAttributesSource;

    public GlobalPayloads(LogAttributesSource logAttributesSource)
    {
        _logAttributesSource = logAttributesSource;
        Clear();
    }

    /// <summary>The same for as long as the application runs, through all reboots.</summary>
    public static string SessionId => Application.Current.Facility<Session>().Id;

    public IReadOnlyDictionary<string, string> CustomTags => _customTags;

    public string GlobalPayloadsJSON => JsonConvert.SerializeObject(_customTags);

    /// <summary>Leaves only the session's id. The models keep their values.</summary>
    public void Clear()
    {
        _customTags.Clear();
        _logAttributesSource.ClearPayloads();
        Upsert("session-id", SessionId);
    }

    public void Upsert(string payloadName, string payload)
    {
        _customTags[payloadName] = payload;
        _logAttributesSource.UpsertPayload(payloadName, payload);
        _models.GetValueOrDefault(payloadName)?.Value = payload;
    }

    public void Remove(string payloadName)
    {
        _customTags.Remove(payloadName);
        _logAttributesSource.RemovePayload(payloadName);
        _models.GetValueOrDefault(payloadName)?.Value = "";
    }

    /// <summary>The payload as it changes; empty while there is none.</summary>
    public IReadOnlyReactiveProperty<string> GetPayloadModel(string payloadName)
    {
        if (!_models.TryGetValue(payloadName, out var model))
        {
            _models[payloadName] = model = new(_customTags.GetValueOrDefault(payloadName, ""));
        }

        return model;
    }

    private sealed class Session
    {
        public string Id { get; } = RandomNumberGenerator.GetHexString(32).Insert(16, "-");
    }
}
