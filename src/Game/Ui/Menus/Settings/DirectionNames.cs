using Engine.Input;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>On a keyboard each direction of an axis has a key, and a name, of its own.</summary>
public static class DirectionNames
{
    public static IReadOnlyDictionary<(int Action, int Sign), LocalisationKey> All { get; } =
        new Dictionary<(int, int), LocalisationKey>
        {
            [(InputActionId.Action.MoveY, 1)] = "ACTION_FORWARD",
            [(InputActionId.Action.MoveY, -1)] = "ACTION_BACKWARD",
            [(InputActionId.Action.MoveX, -1)] = "ACTION_LEFT",
            [(InputActionId.Action.MoveX, 1)] = "ACTION_RIGHT",
        };

    /// <summary>Invalid for whatever is no direction.</summary>
    public static LocalisationKey Of(Binding binding) =>
        All.GetValueOrDefault((binding.ActionId, Math.Sign(binding.Scale)));
}
