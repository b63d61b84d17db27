/*
 * Lets callers write application.Content for the ContentStore among its facilities.
 */
namespace Engine.Content;

public static class ContentFacility
{
    extension(Application application)
    {
        public ContentStore Content => application.Facility<ContentStore>();
    }
}
