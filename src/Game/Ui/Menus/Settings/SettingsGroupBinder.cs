using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Fills a list with those settings of a group that mean something on this machine.</summary>
public sealed class SettingsGroupBinder : Component, IPostInject
{
    [Serialized]
    internal DelegatingPolymorphicCollectionPresenter _collectionPresenter = null!;

    [Serialized]
    internal string _settingsGroupPath = "";

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private ILogger _logger = null!;

    private ISetting[] _settings = [];
    private bool _hadGyroscope;

    private bool HasGyroscope => Application.Input.Gyroscope.IsSupported;

    public void PostInject()
    {
        if (!_globalModel.SettingsModel.TryGetSettingsGroup(_settingsGroupPath, out var group))
        {
            _logger.LogWarning("No settings group found for path: {0}", _settingsGroupPath);
            return;
        }

        _settings = [.. group.Cast<ISetting>()];
        ShowRows();
    }

    protected override void Update()
    {
        if (HasGyroscope != _hadGyroscope && Array.Exists(_settings, setting => setting.NeedsGyroscope))
        {
            ShowRows();
        }
    }

    private void ShowRows()
    {
        _hadGyroscope = HasGyroscope;
        _collectionPresenter.Bind<IPolymorphicModel[]>([.. _settings.Where(HasRow)]);
    }

    /// <summary>A switch of a fire mode is shown within that mode's row.</summary>
    private bool HasRow(ISetting setting) =>
        setting is not FireModeInternalBoolSetting
        && (Application.Device.HasTouchScreen || !setting.NeedsTouchScreen)
        && (HasGyroscope || !setting.NeedsGyroscope);
}
