using Backend;
using Engine;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public static class ApplicationBackend
{
    extension(Application application)
    {
        /// <summary>The connection that the backend's static calls use while this application is current.</summary>
        public BackendConnection Backend => BackendConnection.Of(application.MainThread);
    }
}
