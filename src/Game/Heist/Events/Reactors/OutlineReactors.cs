/*
 * Turns lists of outlines on or off on each peer where a tracker reports a changed count. Enabling
 * puts up with a missing list or entry and logs it, while disabling needs every entry to be set.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class EnableOutlinesOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    [Serialized]
    internal List<Outline?>? _outlines;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (_outlines is null)
        {
            Application.Log.Error("EnableOutlinesOnNetworkValueChanged OnNetworkValueChanged _outlines is null", this);
            return;
        }

        // Null entries are skipped, so the outlines that are set light up before the error below
        // is logged.
        _outlines.ForEach(outline => outline?.Enabled = true);
        if (_outlines.Contains(null))
        {
            Application.Log.Error(
                $"Null outline(s) detected in SceneObject: '{Name}' within Scene: '{SceneObject.Scene?.Name}'. Please fix this serialized reference.",
                this
            );
        }
    }
}

public sealed class DisableOutlinesOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    [Serialized]
    internal List<Outline> _outlines = [];

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) =>
        _outlines.ForEach(outline => outline.Enabled = false);
}
