/*
 * Each service is made on first use and then kept, so all callers share its state, such as the
 * unsaved files.
 */
namespace Vantaro;

public partial class Game
{
    public PreferenceStore Preferences => field ??= new(this);
    public QVFileIOMotor FileIO => field ??= new(this);
    public ProtoIO ProtoIO => field ??= new(this);
    public SavedRecords SavedRecords => field ??= new(this);
    public BrokenFiles BrokenFiles => field ??= new(this);
    public UnsavedFiles UnsavedFiles => field ??= new(this);
    public QVUID Uid => field ??= new(this);
}
