using System.Net.NetworkInformation;
using Engine;
using Engine.Device;

/// <summary>Tells the game when the machine has lost its network, without which the services of others are out of reach.</summary>
internal sealed class NetworkWatch : IDisposable
{
    private readonly Application _application;

    public NetworkWatch(Application application)
    {
        _application = application;
        NetworkChange.NetworkAvailabilityChanged += OnChanged;
        Tell(NetworkInterface.GetIsNetworkAvailable());
    }

    public void Dispose() => NetworkChange.NetworkAvailabilityChanged -= OnChanged;

    private void OnChanged(object? sender, NetworkAvailabilityEventArgs change) =>
        _application.MainThread.Post(() => Tell(change.IsAvailable));

    private void Tell(bool isAvailable) =>
        _application.Device.Reachability = isAvailable ? NetworkReachability.LocalNetwork : NetworkReachability.None;
}
