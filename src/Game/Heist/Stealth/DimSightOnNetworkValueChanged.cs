using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The light goes out: whoever is in the house by then needs longer to make somebody out, and its guards light their torches.</summary>
public sealed class DimSightOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    /// <summary>How many times as long.</summary>
    [Serialized]
    internal float _slowness = 4;

    private bool _isDark;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (_isDark)
        {
            return;
        }

        _isDark = true;
        foreach (var eyes in Application.Scenes.FindAll<Perceiver>())
        {
            if (eyes.SceneObject.Get<HeistAlertnessIndicator>() is not null)
            {
                eyes._sightDetectionTimeScalar *= _slowness;
            }
        }

        Application.Scenes.FindAll<Torch>().ForEach(static torch => torch.SwitchOn());
    }
}
