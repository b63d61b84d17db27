/*
 * Switches the buttons and panels of the HUD on and off by their kind, with one dictionary for
 * each group to find the scene object. Hiding a whole group first notes which of its elements were
 * active, and loading the state writes those flags back and empties the notes. A switch made in
 * between changes the note as well, so the latest choice outlasts the loading. The component puts
 * itself into a locator, through which HighlightHUDElementOnTrigger finds it.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Lets a lesson hide the HUD but for what it teaches, and bring it back as it was.</summary>
public sealed class HUDElementHolder : Component
{
    /// <summary>The button among those of the interaction that lessons point at.</summary>
    public const string InteractUpButton = nameof(InteractUpButton);

    public enum ButtonType
    {
        PrimaryFire,
        SecondaryFire,
        Aim,
        Jump,
        Throwable,
        Ability,
        Reload,
        Crouch,
        Interaction,
        EquipMask,
        BleedOut,
    }

    public enum PanelType
    {
        WeaponsAmmo,
        HitPoints,
        Scoreboard,
        Objective,
        Inventory,
        Heat,
    }

    [Serialized]
    internal GenericDictionary<ButtonType, SceneObject> _buttonDictionary = new();

    [Serialized]
    internal GenericDictionary<PanelType, SceneObject> _panelDictionary = new();

    /// <summary>The action behind each button.</summary>
    [Serialized]
    internal GenericDictionary<ButtonType, string> _buttonNameDictionary = new();

    private readonly Dictionary<SceneObject, bool> _buttonState = [];
    private readonly Dictionary<SceneObject, bool> _panelState = [];

    [Inject]
    private void Announce(Locator<HUDElementHolder> locator) => locator.SetInstance(this);

    public void SetButton(ButtonType button, bool isActive) => Set(_buttonDictionary[button], isActive, _buttonState);

    public void SetPanel(PanelType panel, bool isActive) => Set(_panelDictionary[panel], isActive, _panelState);

    public void SetAll(IEnumerable<ButtonType> buttons, IEnumerable<PanelType> panels, bool isActive)
    {
        foreach (var button in buttons)
        {
            SetButton(button, isActive);
        }

        foreach (var panel in panels)
        {
            SetPanel(panel, isActive);
        }
    }

    public void DisableAllButtons() => Hide(_buttonDictionary.Values, _buttonState);

    public void DisableAllPanels() => Hide(_panelDictionary.Values, _panelState);

    public void LoadButtonState() => Restore(_buttonState);

    public void LoadPanelState() => Restore(_panelState);

    /// <summary>Hangs a new copy of the highlight at a button.</summary>
    public SceneObject HighlightButton(ButtonType button, SceneObject template)
    {
        var place = _buttonDictionary[button];
        place.Get<MaskEquipPresenter>()?.Remind();
        // The interaction element holds several buttons, so its highlight hangs at the child named
        // InteractUpButton instead of at the element itself.
        return template.Instantiate(
            button == ButtonType.Interaction
                ? place.Transform.AssertFindInChildren(InteractUpButton).SceneObject
                : place
        );
    }

    /// <summary>The name of the input action that the button stands for.</summary>
    public string GetButtonName(ButtonType button) => _buttonNameDictionary[button];

    /// <summary>
    /// An element has a note only between Hide and Restore. If Aim was off when all were hidden and
    /// is then set to true, its note turns from false to true, and Aim stays on after Restore.
    /// </summary>
    private static void Set(SceneObject element, bool isActive, Dictionary<SceneObject, bool> remembered)
    {
        element.IsActive = isActive;
        if (remembered.ContainsKey(element))
        {
            remembered[element] = isActive;
        }
    }

    /// <summary>
    /// Needs a Restore before the next call for the same group: a second call clears the notes and
    /// records the elements as already hidden.
    /// </summary>
    private static void Hide(IEnumerable<SceneObject> elements, Dictionary<SceneObject, bool> remembered)
    {
        remembered.Clear();
        foreach (var element in elements)
        {
            remembered[element] = element.IsActive;
            element.IsActive = false;
        }
    }

    /// <summary>
    /// Without a preceding Hide the notes are empty and nothing changes. Clearing them at the end
    /// makes later calls of Set act on the element alone.
    /// </summary>
    private static void Restore(Dictionary<SceneObject, bool> remembered)
    {
        foreach (var (element, wasActive) in remembered)
        {
            element.IsActive = wasActive;
        }

        remembered.Clear();
    }
}
