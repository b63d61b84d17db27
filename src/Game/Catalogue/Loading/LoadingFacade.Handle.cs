using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed partial class LoadingFacade
{
    /// <summary>
    /// Keeps the packages of one key wanted, and all that was loaded through it alive. Disposing it cancels the loads
    /// that are still under way.
    /// </summary>
    public sealed class Handle : IDisposable
    {
        private readonly CancellationTokenSource _cancellationTokenSource = new();
        private readonly CompositeDisposable _compositeDisposable = [];
        private readonly ContentStore _content;
        private readonly List<Handle> _handles;

        internal Handle(object key, ContentStore content, Task<BundleDownloadModel> model, List<Handle> handles)
        {
            (Key, _content, _handles) = (key, content, handles);
            DownloadModelTask = RetainAsync(model);
            DownloadModelTask.Forget();
            handles.Add(this);
        }

        public object Key { get; }

        public bool IsDisposed => _cancellationTokenSource.IsCancellationRequested;

        public Task<BundleDownloadModel> DownloadModelTask { get; }

        private ContentKey ContentKey =>
            Key switch
            {
                string address => address,
                AssetReference reference => reference,
                _ => throw new ContentException($"'{Key}' names no single asset, so it can only be downloaded."),
            };

        /// <summary>Ends when every package of the key is on the device. It loads nothing.</summary>
        public Task DownloadDependencies() => DownloadAsync(_cancellationTokenSource.Token);

        /// <summary>Loads an asset, a template, or a component of a template's root.</summary>
        public async Task<TAsset> LoadAssetAsync<TAsset>(CancellationToken cancellation = default)
            where TAsset : class
        {
            using var either = CancellationTokenSource.CreateLinkedTokenSource(
                cancellation,
                _cancellationTokenSource.Token
            );
            await DownloadAsync(either.Token);
            return Keep(await _content.LoadAsync<TAsset>(ContentKey, either.Token));
        }

        /// <summary>Loads the asset as a step of a loading screen, which shows the download.</summary>
        public async Task<TAsset> LoadAssetAsync<TAsset>(OutputTaskProgress<TAsset> taskProgress)
            where TAsset : class
        {
            using var reports = (await DownloadModelTask).UpdateTaskProgress(taskProgress);
            var asset = await LoadAssetAsync<TAsset>();
            taskProgress.ReportComplete();
            return asset;
        }

        /// <summary>Loads a scene, which is unloaded with the handle. A cancelled load touches no scene.</summary>
        public async Task<Scene> LoadSceneAsync(SceneLoadMode mode, CancellationToken cancellation = default)
        {
            using var either = CancellationTokenSource.CreateLinkedTokenSource(
                cancellation,
                _cancellationTokenSource.Token
            );
            await DownloadAsync(either.Token);
            return Keep(await _content.LoadSceneAsync(ContentKey, mode, either.Token));
        }

        public void Dispose()
        {
            _handles.Remove(this);
            _cancellationTokenSource.Cancel();
            _compositeDisposable.Dispose();
        }

        private async Task<BundleDownloadModel> RetainAsync(Task<BundleDownloadModel> resolving)
        {
            var model = await resolving;
            _compositeDisposable.Add(model.Retain());
            return model;
        }

        private async Task DownloadAsync(CancellationToken cancellation)
        {
            var model = await DownloadModelTask.WaitAsync(cancellation);
            await model.DownloadDependencies().WaitAsync(cancellation);
            cancellation.ThrowIfCancellationRequested();
        }

        private T Keep<T>(ContentHandle<T> loaded)
            where T : class
        {
            _compositeDisposable.Add(loaded);
            _cancellationTokenSource.Token.ThrowIfCancellationRequested();
            return loaded.Value;
        }
    }
}
