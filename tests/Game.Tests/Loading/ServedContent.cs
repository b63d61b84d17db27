using System.Net;
using Content.Baking;
using Engine.Content;
using Engine.Device;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace Game.Tests.Loading;

/// <summary>A game that has no content of its own, and a web server with two packages of noise.</summary>
internal sealed class ServedContent : IDisposable, IConnectionPopups
{
    private readonly TemporaryFolder _folder = new();

    /// <param name="more">Further entries to serve, which may refer to the noise.</param>
    public ServedContent(Func<ServedContent, Entry[]>? more = null)
    {
        Baker.Bake([Large, Small, .. more?.Invoke(this) ?? []], _folder["server"]);
        Server = new LoopbackServer(Serve);
        var content = Game.Application.Content;
        content.Local = new FolderSource(_folder["none"]);
        content.Remote = new HttpSource(Server.Address, _folder["cache"]) { Attempts = 1 };
        Scope = Scope.Build(
            "Loading",
            builder =>
            {
                builder.RegisterLoggingAndQuitting();
                builder.RegisterInstance<IConnectionPopups>(this);
                builder.Register<TaskProgressFactory>();
                builder.RegisterLoadingFacade();
            }
        );
        Game.Await(content.InitialiseAsync());
    }

    public Entry<TextAsset> Large { get; } = Noise("Large", 2_500_000);
    public Entry<TextAsset> Small { get; } = Noise("Small", 1000);
    public TestApplication Game { get; } = new();
    public LoopbackServer Server { get; }
    public Scope Scope { get; }
    public LoadingFacade Facade => Scope.Resolve<LoadingFacade>();

    /// <summary>What the server makes of a package's bytes before it sends them.</summary>
    public Func<byte[], byte[]> Tamper { get; set; } = bytes => bytes;

    /// <summary>The popups that were asked for. They stay open until <see cref="Answer"/> is set.</summary>
    public List<string> Questions { get; } = [];
    public TaskCompletionSource<NetworkReachability> Answer { get; } = new();

    public List<LoopbackServer.Request> PackageRequests =>
        [.. Server.Requests.Where(request => request.Path.EndsWith(".bundle"))];

    public Task<NetworkReachability> EnsureInternetConnectionWithPopup(NetworkReachability minimum) =>
        Game.Application.Device.Reachability >= minimum ? Task.FromResult(minimum) : Ask($"Connection {minimum}");

    public Task ShowNotEnoughDiskSpacePopup(float recommendedDiskSpace) => Ask($"Disk {recommendedDiskSpace}");

    public void Until(Func<bool> condition) => Game.Await(Engine.Async.Frame.Until(condition));

    public void Dispose()
    {
        Scope.Dispose();
        Server.Dispose();
        Game.Dispose();
        _folder.Dispose();
    }

    private static Entry<TextAsset> Noise(string name, int size)
    {
        var bytes = new byte[size];
        new Random(size).NextBytes(bytes);
        return new(() => new(bytes), name) { Package = name };
    }

    private Task<NetworkReachability> Ask(string question)
    {
        Questions.Add(question);
        return Answer.Task;
    }

    private void Serve(LoopbackServer.Request request, HttpListenerResponse response)
    {
        var bytes = File.ReadAllBytes(_folder[$"server{request.Path}"]);
        if (request.Headers.TryGetValue("Range", out var range))
        {
            (response.StatusCode, bytes) = (206, bytes[int.Parse(range["bytes=".Length..^1])..]);
        }

        response.OutputStream.Write(request.Path.EndsWith(".bundle") ? Tamper(bytes) : bytes);
    }
}
