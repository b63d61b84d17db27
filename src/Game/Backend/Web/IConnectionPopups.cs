using Engine.Device;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>What requests and downloads ask of the player.</summary>
public interface IConnectionPopups
{
    /// <summary>Shows a popup until the connection is good enough or the player settles for mobile data.</summary>
    Task<NetworkReachability> EnsureInternetConnectionWithPopup(NetworkReachability minimum);

    /// <summary>Ends when the player has closed the warning, which recommends so many gigabytes.</summary>
    Task ShowNotEnoughDiskSpacePopup(float recommendedDiskSpace);
}
