using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Sets how fast the right stick turns the view.</summary>
public sealed class ControllerSensitivitySlider : Component, IPostInject
{
    [Serialized]
    internal Slider _slider = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private IPushGlobalEntityObjectModels _saves = null!;

    public void PostInject()
    {
        _globalModel.ControllerMapModel.Sensitivity.Subscribe(_slider.SetWithoutNotify).AddTo(this);
        _slider.Changes.Subscribe(Change).AddTo(this);
    }

    private void Change(float sensitivity)
    {
        _globalModel.ControllerMapModel.Sensitivity.Value = sensitivity;
        _saves.PushGlobalEntityObjectModels(_globalModel.ControllerMapModel);
    }
}
