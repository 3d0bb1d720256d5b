namespace Vantaro;

/// <summary>Decides where regular saves go. This kind keeps them on the device, so nothing is ever sent or in conflict.</summary>
public class QVFileIOCloudSync(QVFileIO plainFileIO)
{
    /// <summary>Another version may be about to replace the local one, and with it whatever is saved now.</summary>
    public virtual bool IsVersionUndecided => false;

    public virtual QVFileIO GetDefaultFileIO() => plainFileIO;

    public virtual QVFileIO? GetCloudFileIO() => plainFileIO;

    public virtual bool IsInConflict(string name) => false;

    /// <summary>The local files no longer follow from the server's: they count as changed, and replace nothing unasked.</summary>
    public virtual void ForgetServerState()
    {
    }

    public virtual void Synchronize()
    {
    }
}
