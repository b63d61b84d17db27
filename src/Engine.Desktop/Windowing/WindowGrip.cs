using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>
/// Notices that the player holds the window by its frame. Until he lets go, Windows and macOS keep the poll for events
/// from returning, and only ask from within it for a picture now and then.
/// </summary>
internal sealed unsafe class WindowGrip : IDisposable
{
    private readonly Action _onPictureWanted;
    private GCHandle<WindowGrip> _self;

    public WindowGrip(Action onPictureWanted)
    {
        _onPictureWanted = onPictureWanted;
        _self = new GCHandle<WindowGrip>(this);
        SDL_AddEventWatch(&OnEvent, GCHandle<WindowGrip>.ToIntPtr(_self));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&OnEvent, GCHandle<WindowGrip>.ToIntPtr(_self));
        _self.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool OnEvent(nint self, SDL_Event* happening)
    {
        if (happening->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happening->window.data1 == 1)
        {
            GCHandle<WindowGrip>.FromIntPtr(self).Target._onPictureWanted();
        }

        return true;
    }
}
