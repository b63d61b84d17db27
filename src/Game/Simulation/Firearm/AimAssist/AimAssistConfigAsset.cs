/*
 * Holds one AimAssistConfig as an asset, which AimAssistTarget reads and passes on.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public sealed class AimAssistConfigAsset : DataAsset
{
    [Serialized]
    internal AimAssistConfig _aimAssistConfig;

    public AimAssistConfig AimAssistConfig => _aimAssistConfig;
}
