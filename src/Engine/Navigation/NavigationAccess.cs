namespace Engine.Navigation;

public static class NavigationAccess
{
    extension(Application application)
    {
        public NavigationWorld Navigation => application.Facility<NavigationWorld>();
    }
}
