using Engine;
using Engine.Device;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Where every check of the connection reads it.</summary>
public static class DebugInternetReachability
{
    public static NetworkReachability NetworkReachability => Application.Current.Device.Reachability;

    public static NetworkReachability InternetReachability => NetworkReachability;
}
