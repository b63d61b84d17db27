using Engine.Content;
using Engine.Input;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Writes beside each button of a pictured gamepad what it does.</summary>
public sealed class ControllerImageBinder : Component
{
    /// <summary>The labels of the picture's controls, by the control's name.</summary>
    [Serialized]
    internal GenericDictionary<string, LocaliseText> _controls = [];

    public void Show(ControlMap map)
    {
        var actions = Application.Controls.Actions;
        foreach (var (control, label) in _controls)
        {
            var place = map.Bindings.FindIndex(binding => binding.IsEnabled && binding.Control.Name == control);
            label.SetLocaliser(
                place < 0 ? Localiser.Empty : actions[map.Bindings[place].ActionId].DescriptiveName.Localise()
            );
        }
    }
}
