using System.Reactive;
using System.Reactive.Subjects;
using System.Runtime.Serialization;
using Engine.Reactive;
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>The player's gamepad map and look sensitivity, which travel with the account.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ControllerMapModel
{
    public const float DefaultSensitivity = 4;
    public const float MinSensitivity = 1;
    public const float MaxSensitivity = 10;

    private readonly Subject<Unit> _loaded = new();

    [JsonProperty("Map")]
    private readonly ReactiveProperty<string?> _controllerMap = new();

    /// <summary>The map as the input layer exports it; null until the player has changed something.</summary>
    public IReadOnlyReactiveProperty<string?> ControllerMap => _controllerMap;

    [JsonProperty]
    public ReactiveProperty<float> Sensitivity { get; } = new(DefaultSensitivity);

    /// <summary>Fires each time save data has been read into the model: the moment to apply the map.</summary>
    public IObservable<Unit> Loaded => _loaded;

    public void SetControllerMap(string? map) => _controllerMap.Value = map;

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context)
    {
        if (Sensitivity.Value is not (>= MinSensitivity and <= MaxSensitivity))
        {
            Sensitivity.Value = DefaultSensitivity;
        }

        _loaded.OnNext(Unit.Default);
    }
}
