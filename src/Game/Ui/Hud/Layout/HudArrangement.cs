using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayerSettings;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Places the elements of the HUD as the player has arranged them, as soon as that changes.</summary>
public sealed class HudArrangement : Component
{
    /// <summary>In the order of <see cref="HUDLayout"/>.</summary>
    [Serialized]
    internal CustomizableElement[] _elements = [];

    [Inject]
    private SettingsModel _settings = null!;

    protected override void Start() => _settings.LayoutSettings.GetSelected().Subscribe(Apply).AddTo(this);

    private void Apply(HUDLayout layout)
    {
        // What nobody has arranged stays as it was made.
        if (layout.IsArranged)
        {
            layout.ApplyTo(_elements);
            _elements[HUDLayout.SecondaryFireIndex].SceneObject.IsActive = layout.SecondaryFireButtonActive;
        }
    }
}
