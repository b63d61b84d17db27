using Engine;
using Engine.Device;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>How the device is connected, as all checks of the connection see it.</summary>
public static class DebugInternetReachability
{
    public static NetworkReachability NetworkReachability => Application.Current.Device.Reachability;

    public static NetworkReachability InternetReachability => NetworkReachability;
}
