using System.Diagnostics.CodeAnalysis;
using System.Reactive;
using System.Reactive.Disposables;
using System.Reactive.Subjects;
using System.Reflection;
using Engine;
using Engine.Injection;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>
/// All of the player's preferences, stored under the names that they have here. Only the injected instance has
/// groups, tells of changes and keeps the machine's copy; any other is a plain record.
/// </summary>
public sealed class SettingsModel : IDisposable
{
    /// <summary>Writing to the disk takes as long as a frame has, and a slider that is dragged changes in each.</summary>
    private static readonly TimeSpan PauseBeforeSaving = TimeSpan.FromSeconds(1);

    private readonly Dictionary<string, ReactiveCollection<IPolymorphicModel>> _settingsGroups = [];
    private readonly Subject<Unit> _remembered = new();
    private readonly Subject<(string Name, ObservableUtils.ChangeEvent<object?> Change)> _anySettingChanged = new();
    private readonly CompositeDisposable _subscriptions = [];

    public GeneralSettingsModel GeneralSettings { get; } = new();
    public VolumeControlSettingsModel VolumeControlSettings { get; } = new();
    public ControlSettingsModel ControlSettings { get; } = new();
    public ShootModeSettingsModel ShootModeSettings { get; } = new();
    public FloatControlSettingsModel FloatControlSettings { get; } = new();
    public GraphicsSettingsModel GraphicsSettings { get; } = new();
    public LayoutSettingsModel LayoutSettings { get; } = new();

    [JsonIgnore]
    public IObservable<(string Name, ObservableUtils.ChangeEvent<object?> Change)> AnySettingChanged =>
        _anySettingChanged;

    /// <summary>Numbers the settings, files them under their groups, and reads those that the machine remembers.</summary>
    [Inject]
    public void Inject()
    {
        var preferences = Application.Current.Preferences;
        _subscriptions.Add(_remembered.Debounce(PauseBeforeSaving).Subscribe(_ => preferences.Save()));
        var order = 0;
        foreach (var (path, group) in MembersOf(this))
        {
            var settings = _settingsGroups[path] = [];
            foreach (var (name, member) in MembersOf(group))
            {
                var setting = (ISetting)member;
                setting.Order = ++order;
                settings.Add(setting);
                Follow(setting, name, $"{path}.{name}");
            }
        }
    }

    /// <summary>The settings of a group, such as "VolumeControlSettings", in their order.</summary>
    public bool TryGetSettingsGroup(
        string path,
        [NotNullWhen(true)] out IReadOnlyReactiveCollection<IPolymorphicModel>? settings
    ) => (settings = _settingsGroups.GetValueOrDefault(path)) is not null;

    public void Dispose() => _subscriptions.Dispose();

    private static IEnumerable<(string Name, object Value)> MembersOf(object model) =>
        model
            .GetType()
            .GetProperties()
            .Where(property => !property.IsDefined(typeof(JsonIgnoreAttribute)))
            .OrderBy(property => property.MetadataToken)
            .Select(property => (property.Name, property.GetValue(model)!));

    private void Follow(ISetting setting, string name, string path)
    {
        var (preferences, log) = (Application.Current.Preferences, Application.Current.Log);
        _subscriptions.Add(
            setting
                .GetChangeObservable()
                .Subscribe(change =>
                {
                    _anySettingChanged.OnNext((name, change));
                    if (setting.AlsoStoreInLocalPreferences)
                    {
                        preferences.SetText(path, JsonSerializerFactory.Default.SerializeToString(setting));
                        _remembered.OnNext(Unit.Default);
                    }
                })
        );

        if (!setting.AlsoStoreInLocalPreferences || !preferences.Has(path))
        {
            return;
        }

        try
        {
            JsonSerializerFactory.Default.PopulateFromString(preferences.GetText(path), setting);
        }
        catch (JsonException exception)
        {
            log.Warning($"The preference {path} cannot be read and is ignored: {exception.Message}");
        }
    }
}
