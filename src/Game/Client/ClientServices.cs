/*
 * Makes the game's server services on first access and keeps each in its property's backing field,
 * some also added to Kept or Stepped. ServerConstants is the exception, asking Config again on
 * each read.
 */
namespace Vantaro;

public partial class Game
{
    public NamedServer Server => field ??= new(this);
    public QVServerConstants ServerConstants => Config.Get<QVServerConstants>();
    public QVServerRequestsBackend Backend => field ??= Kept.Add(new QVServerRequestsBackend());

    public QVRequestCache RequestCache => field ??= new(this);
    public QVRequestFileCache RequestFileCache => field ??= new(this, SavedFiles.RequestCache);
    public QVRequestLimitter RequestLimitter => field ??= Stepped.Add(new QVRequestLimitter());
    public QVImageRequestCache ImageCache => field ??= new(this);
    public QVFetchTextureIncremental FetchTextureIncremental => field ??= Kept.Add(new QVFetchTextureIncremental());
}
