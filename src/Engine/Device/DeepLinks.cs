namespace Engine.Device;

/// <summary>Links with a scheme of the game's own, which the system hands to the game.</summary>
public sealed class DeepLinks
{
    private readonly Application _application = Application.Current;

    public event Action<string>? Activated;

    /// <summary>The link among the command line's arguments, if the game was started with one.</summary>
    public string? LaunchUrl => _application.Device.CommandLine.FirstOrDefault(IsLink);

    /// <summary>The schemes whose links reach the game while it runs. A host that has arranged that adds them.</summary>
    public HashSet<string> RegisteredSchemes { get; } = [];

    /// <summary>Tells a link from a web address, a path and any other argument.</summary>
    public static bool IsLink(string argument) =>
        Uri.TryCreate(argument, UriKind.Absolute, out var url)
        && argument.Contains(":/")
        && url.Scheme is not ("http" or "https" or "file");

    /// <summary>What a host calls, on the main thread, when a link arrives.</summary>
    public void Activate(string url)
    {
        using var visit = _application.Enter();
        _application.Log.Guard(() => Activated?.Invoke(url));
    }
}

public static class DeepLinkExtensions
{
    extension(Application application)
    {
        public DeepLinks DeepLinks => application.Facility<DeepLinks>();
    }
}
