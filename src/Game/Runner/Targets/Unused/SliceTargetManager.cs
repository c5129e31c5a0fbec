namespace Ashbrand.Game.Targets;

public sealed partial class SliceTargetManager
{
    /// <summary>The targets whose kinds `Sync` writes into the catalogue.</summary>
    public List<SliceTargetBase> sliceTargetList = [];

    /// <summary>Gives each of these targets its place in the catalogue; what is there stays.</summary>
    public void Sync()
    {
        foreach (var target in sliceTargetList)
        {
            var kinds = sliceTargetCatalog.FindAll(kind => kind.id == target.myID);
            if (kinds.Count == 0)
                sliceTargetCatalog.Add(new() { id = target.myID, showroomObj = target });
            foreach (var kind in kinds)
                kind.showroomObj ??= target;
        }
    }

    public void AddDefaultMoneyIncomes()
    {
        foreach (var kind in sliceTargetCatalog)
            kind.moneyIncomeRatioList = new SliceTargetShowRoomData().moneyIncomeRatioList;
    }

    public void AddDefaultOreChances()
    {
        foreach (var kind in sliceTargetCatalog)
            kind.oreChangeRatioList = new SliceTargetShowRoomData().oreChangeRatioList;
    }
}
